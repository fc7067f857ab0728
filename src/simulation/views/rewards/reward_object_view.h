#pragma once

#include <string_view>

#include "simulation/views/rewards/reward_object_view_base.h"

namespace engine {
class Animator;
}

namespace game {

// The moving part of the view of a reward object.
class RewardObjectViewVisual final : public engine::Component {
public:
    engine::Ref<engine::Animator> Animator;
    float DestroyDelay = 0;  // how many seconds the animation "Despawn" takes
    RECORD_FROM(engine::Component, RewardObjectViewVisual, Animator, DestroyDelay)

    void PlayAnimation(std::string_view trigger);
    void PlayDespawnAnimation() { PlayAnimation("Despawn"); }
};

// A reward object that hovers over the board.
class RewardObjectView final : public RewardObjectViewBase {
public:
    RECORD_FROM(RewardObjectViewBase, RewardObjectView)

    void DestroyView() override;
};

}  // namespace game
