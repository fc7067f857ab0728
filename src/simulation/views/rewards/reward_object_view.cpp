/*
 * Plays the despawn animation of a reward object's view, and destroys its object once the delay
 * stored beside the animator has run out.
 */
#include "simulation/views/rewards/reward_object_view.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::RewardObjectViewVisual)
DEFINE_COMPONENT(game::RewardObjectView)

namespace game {

void RewardObjectViewVisual::PlayAnimation(std::string_view trigger) { Animator->SetTrigger(trigger); }

void RewardObjectView::DestroyView() {
    Visual->PlayDespawnAnimation();
    Owner().DestroyAfter(Visual->DestroyDelay);
}

}  // namespace game
