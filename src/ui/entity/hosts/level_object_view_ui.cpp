/*
 * Links the bubbles over a piece of the level's layout to its view and makes sure their own UI
 * parent has a canvas group.
 */
#include "ui/entity/hosts/level_object_view_ui.h"

#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"
#include "simulation/views/level_object_view.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_COMPONENT(game::LevelObjectViewUI)

namespace game {

void LevelObjectViewUI::Init(LevelObjectView& view) {
    _levelObjectView = view;
    // UIParent() then falls back to the owner, and _canvasGroup stays null.
    if (!_uiParent) return;
    _canvasGroup = _uiParent->Get<engine::CanvasGroup>();
    if (!_canvasGroup) _canvasGroup = _uiParent->Add<engine::CanvasGroup>();
}

}  // namespace game
