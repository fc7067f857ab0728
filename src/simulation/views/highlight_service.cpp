#include "simulation/views/highlight_service.h"

#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

namespace {

void SetDisabledLook(GameEntityView& view, VisualState state, std::string_view animation) {
    if (!view.Visual) return;
    view.Visual->DisabledVisualState = state;
    view.Visual->UpdateData();
    if (view.Effects) view.Effects->PlayAnimation(animation);
}

}  // namespace

void HighlightService::HighlightDisabledEntity(GameEntityView& view) {
    SetDisabledLook(view, VisualState::Lighter, "SpeedUpReady");
}

void HighlightService::UnhighlightDisabledEntity(GameEntityView& view) {
    SetDisabledLook(view, VisualState::Normal, "Idle");
}

}  // namespace game
