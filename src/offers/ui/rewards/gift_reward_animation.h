#pragma once

#include <string>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class SimpleClip;
class Skeleton;
}  // namespace engine

namespace game {

// A gift that opens, and then shows its rewards.
class GiftRewardAnimation : public engine::Component {
public:
    void Play();
    // Closes the gift, and puts the rewards back to their first pose.
    void ResetAnimation();

    RECORD_FROM(engine::Component, GiftRewardAnimation, _rewardsAnimation, _giftAnimator, _openAnimationDuration,
                _startAnimationName, _openAnimationName, _shineAnimationName)

private:
    engine::Ref<engine::SimpleClip> _rewardsAnimation;
    engine::Ref<engine::Skeleton> _giftAnimator;
    float _openAnimationDuration = 0;
    std::string _startAnimationName;
    std::string _openAnimationName;
    std::string _shineAnimationName;
    engine::Tween _opening;
};

}  // namespace game
