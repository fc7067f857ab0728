/*
 * Places an overlay at the middle of the upper edge of an entity's picture. A view without a main
 * renderer has no bounds to go by, so its overlay stays put.
 */
#include "ui/entity/common/common_entity_ui_controller.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/object.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

using namespace engine;

namespace game {

void CommonEntityUIController::UpdateViewPosition(const GameEntityView& view, Object& overlay) {
    if (!view.Visual->MainRenderer) return;
    Rect picture = view.Visual->MainRenderer->Bounds();
    overlay.SetPosition({picture.Center().X, picture.Top(), 0});
}

}  // namespace game
