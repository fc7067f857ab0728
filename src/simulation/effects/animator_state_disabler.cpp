/*
 * Waits until an animator has stayed in one state for kDelay seconds, then switches it off.
 * Entering a state cancels the running wait, and Disable looks at the state once more before it
 * acts.
 */
#include "simulation/effects/animator_state_disabler.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::AnimatorStateDisabler)

namespace game {

void AnimatorStateDisabler::OnCreated() {
    Animator->StateEntered.Add(*this, [this](std::string_view state) { OnStateEntered(state); });
}

void AnimatorStateDisabler::OnStateEntered(std::string_view state) {
    // Comes before the check, so that entering a different state also ends the wait.
    _pending.Kill();
    // ViewVisualEffectsController::StartLightIdle sets IsLightIdle to 1, and from then on no new
    // wait begins.
    if (state != State || Animator->GetFloat("IsHouse") != 0 || Animator->GetFloat("IsLightIdle") != 0) return;
    _pending = engine::After(kDelay, [this] { Disable(); }).BoundTo(*this);
}

void AnimatorStateDisabler::Disable() {
    // A trigger that was set in this frame must take effect first.
    Animator->Update(0);
    if (Animator->State() == State) Animator->SetEnabled(false);
}

}  // namespace game
