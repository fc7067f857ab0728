/*
 * Declares the animators of a single reward: a shared base and one class for each track. The base
 * keeps the view model and the running transition and does the playing, while a derived class
 * decides in UpdateStatus which two looks take part and for how long.
 */
#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
}

namespace game {

class BattlePassRewardViewModel;

// Plays the animation from a reward's shown status to its new one, then shows the new one. Each look of a reward has
// its own animator.
class BattlePassRewardAnimator : public engine::Component {
public:
    engine::Ref<BattlePassRewardViewModel> RewardViewModel;

    // Does nothing in the base. The overrides read Status and VisualStatus from the view model, so
    // both must be current before the call.
    virtual void UpdateStatus() {}
    RECORD_FROM(engine::Component, BattlePassRewardAnimator, RewardViewModel)

protected:
    void Play(engine::Animator& leaving, const char* leave, engine::Animator& coming, const char* come, float seconds);

private:
    // While this is active, Play returns at once, so a reward never runs two transitions together.
    engine::Tween _transition;
};

class FreeBattlePassRewardAnimator final : public BattlePassRewardAnimator {
public:
    void UpdateStatus() override;
    RECORD_FROM(BattlePassRewardAnimator, FreeBattlePassRewardAnimator, collectAnimator, doneAnimator, collectDuration)

private:
    engine::Ref<engine::Animator> collectAnimator, doneAnimator;
    // In seconds. Status becomes Done only after this time.
    float collectDuration = 0.4f;
};

class PaidBattlePassRewardAnimator final : public BattlePassRewardAnimator {
public:
    void UpdateStatus() override;
    RECORD_FROM(BattlePassRewardAnimator, PaidBattlePassRewardAnimator, lockAnimator, commonAnimator, collectAnimator,
                doneAnimator, lockToCommonDuration, lockToCollectDuration, commonToCollectDuration, collectDuration)

private:
    engine::Ref<engine::Animator> lockAnimator, commonAnimator, collectAnimator, doneAnimator;
    // Each change has its own duration in seconds, after which Status takes the new value. A
    // duration shorter than its animation would change Status while the animation still runs.
    float lockToCommonDuration = 0.4f;
    float lockToCollectDuration = 0.4f;
    float commonToCollectDuration = 0.4f;
    float collectDuration = 0.4f;
};

}  // namespace game
