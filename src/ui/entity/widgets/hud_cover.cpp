/*
 * Reports the screen rectangles of the HUD's active panels, measured anew at each call. Nothing is
 * visited before Init or once the panels' object is gone.
 */
#include "ui/entity/widgets/hud_cover.h"

#include "engine/scene/object.h"
#include "engine/ui/layout/frame.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_panels_controller.h"

using namespace engine;

namespace game {

void HudCover::Init(GameUIViewModel& gameUI) { _panels = gameUI.PanelsController().Owner(); }

void HudCover::ForEach(FunctionRef<void(const Rect&)> visit) const {
    if (!_panels) return;
    for (Object* panel : _panels->Children()) {
        if (panel->IsActive()) visit(Frame::Of(*panel).ScreenRect());
    }
}

}  // namespace game
