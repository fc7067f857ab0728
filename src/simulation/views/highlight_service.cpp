/*
 * Changes how entity views look by writing visual states into their visual and then calling
 * UpdateData. The disabled look sets DisabledVisualState and plays an animation; the tool look
 * sets ActiveVisualState and shows or hides the bubbles. The service itself remembers nothing, so
 * the way back is worked out anew from the entity's availability.
 */
#include "simulation/views/highlight_service.h"

#include "engine/animation/animator.h"
#include "simulation/effects/material_animators.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

using namespace engine;

namespace {

void SetDisabledLook(GameEntityView& view, VisualState state, std::string_view animation) {
    // A view without a visual is left wholly alone: it doesn't play the animation either.
    if (!view.Visual) return;
    view.Visual->DisabledVisualState = state;
    view.Visual->UpdateData();
    if (view.Effects) view.Effects->PlayAnimation(animation);
}

void SetToolLook(GameEntityView& view, VisualState state, bool showsBubbles) {
    view.Visual->ActiveVisualState = state;
    if (EntityViewUI* bubbles = view.Visual->ViewUI()) bubbles->SetActive(showsBubbles);
    view.Visual->UpdateData();
}

// An obstructed entity goes back to grey when the tool is put away, any other to normal. Entity
// must be set.
VisualState UsualStateOf(const GameEntityView& view) {
    return view.Entity->Availability() == ObjectAvailability::Obstructed ? VisualState::Grey : VisualState::Normal;
}

}  // namespace

void HighlightService::HighlightDisabledEntity(GameEntityView& view) {
    SetDisabledLook(view, VisualState::Lighter, "SpeedUpReady");
}

void HighlightService::UnhighlightDisabledEntity(GameEntityView& view) {
    SetDisabledLook(view, VisualState::Normal, "Idle");
}

void HighlightService::HighlightActiveEntity(GameEntityView& view) {
    view.Effects->MaterialAnimator->SetEnabled(true);
    // Needed on each highlight, because the animator is off once an earlier unhighlight has played
    // out.
    view.Animator->SetEnabled(true);
    view.Effects->SetParameter("Highlight", 1);
    SetToolLook(view, VisualState::Lighter, false);
}

// When the animation has ended, the animator switches itself off.
void HighlightService::UnhighlightActiveEntity(GameEntityView& view) {
    view.Effects->MaterialAnimator->SetEnabled(false);
    view.Effects->SetParameter("Highlight", 0);
    SetToolLook(view, UsualStateOf(view), true);
}

void HighlightService::ToInactiveState(GameEntityView& view) {
    // Set before SetToolLook, whose UpdateData call then finds both states in place.
    view.Visual->DisabledVisualState = VisualState::Grey;
    SetToolLook(view, VisualState::Grey, false);
}

void HighlightService::ToActiveState(GameEntityView& view) {
    view.Visual->DisabledVisualState = UsualStateOf(view);
    SetToolLook(view, UsualStateOf(view), true);
}

}  // namespace game
