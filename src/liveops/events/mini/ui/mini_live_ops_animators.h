#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

class MiniLiveOpsLevelsViewModel;

// Turns the event's points to their doubled look.
class MiniLiveOpsCurrencyAnimator final : public engine::Component {
public:
    void PlayTransitionToBoughtAnimation();
    void SetForceBoughtAnimation();
    // Shows the normal look again, for another run.
    void Reset();
    RECORD_FROM(engine::Component, MiniLiveOpsCurrencyAnimator, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

// Covers a level's item, and takes the cover off.
class MiniLiveOpsLevelAnimator final : public engine::Component {
public:
    void PlayFadeInAnimation();
    void PlayFadeOutAnimation();
    RECORD_FROM(engine::Component, MiniLiveOpsLevelAnimator, _animator)

private:
    engine::Ref<engine::Animator> _animator;
};

// Brings in the page of levels.
class MiniLiveOpsPopupAnimator final : public engine::Component {
public:
    void PlayShowingRewardsAnimation(bool ignorePanelAnimation);
    RECORD_FROM(engine::Component, MiniLiveOpsPopupAnimator, _animator, _levels,
                delayBetweenRewardsPanelAndRewardsAnimations)

private:
    engine::Ref<engine::Animator> _animator;
    engine::Ref<MiniLiveOpsLevelsViewModel> _levels;
    float delayBetweenRewardsPanelAndRewardsAnimations = 0.1f;
};

}  // namespace game
