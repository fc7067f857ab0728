/*
 * Plays the animations and the move trail of an entity's view on behalf of other code. Methods
 * that start an animation go through WokenAnimator, because an animator that has been switched off
 * must be enabled first. SetParameter is the exception: it changes a value without waking
 * anything.
 */
#include "simulation/effects/view_visual_effects_controller.h"

#include <stdexcept>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "simulation/effects/material_animators.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/effects/trail_controller.h"

DEFINE_COMPONENT(game::ViewVisualEffectsController)
CLIP_EVENTS(game::ViewVisualEffectsController, SetBackState)

namespace game {

using namespace engine;

void ViewVisualEffectsController::OnStarted() {
    constexpr float kHalfCellWidth = 1.55f;
    MoveTrail->InitTrail(TrailType::Common);
    if (View->Visual && View->Visual->Owner().Parent() != View->VisualRoot.Get()) {
        View->Visual->Owner().SetParent(View->VisualRoot.Get());
    }
    // Puts the trail at the middle of a wide entity, as each further cell shifts the middle by
    // half a cell: size 1 gives 0, size 2 gives 1.55 and size 3 gives 3.1. Without an entity there
    // is no size to use, so the trail stays where it is.
    if (View->Entity)
        MoveTrail->Owner().SetLocalPosition({static_cast<float>(View->SizeX() - 1) * kHalfCellWidth, 0, 0});
}

Animator& ViewVisualEffectsController::WokenAnimator() const {
    View->Animator->SetEnabled(true);
    return *View->Animator;
}

void ViewVisualEffectsController::PlayAnimation(std::string_view trigger) { WokenAnimator().SetTrigger(trigger); }

void ViewVisualEffectsController::ForcePlay(std::string_view state) { WokenAnimator().Play(state); }

void ViewVisualEffectsController::SetParameter(std::string_view name, float value) {
    View->Animator->SetFloat(name, value);
}

void ViewVisualEffectsController::StartLightIdle() {
    MaterialAnimator->SetEnabled(true);
    // A nonzero IsLightIdle also keeps AnimatorStateDisabler from beginning a new wait to switch
    // the animator off.
    WokenAnimator().SetFloat("IsLightIdle", 1);
}

void ViewVisualEffectsController::SetEffect(ViewEffect effect, bool isOn) {
    // A value added to ViewEffect throws here until it gets its own handling.
    if (effect != ViewEffect::Move) {
        throw std::out_of_range(Format("There is no view effect {0}", static_cast<int>(effect)));
    }
    // The trail's own switch serves as the record of whether the view is moving. A repeated call
    // therefore changes nothing, and "Land" is triggered once for each move, not when the trail
    // was already off.
    if (MoveTrail->Owner().IsSwitchedOn() == isOn) return;
    MoveTrail->Owner().SetActive(isOn);
    // Whether a finger or a flight moves it, it hovers on the way, and plays the landing at the end.
    WokenAnimator().SetBool("IsMoving", isOn);
    if (!isOn) PlayAnimation("Land");
}

void ViewVisualEffectsController::SetBackState(int value) {
    // BackView may be null here, so the clip event does nothing for a view without one.
    if (View->BackView && !View->BackView->IsObstructed()) View->BackView->SetActiveState(value == 1);
}

}  // namespace game
