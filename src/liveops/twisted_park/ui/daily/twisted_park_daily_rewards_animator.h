#pragma once

#include <array>
#include <memory>

#include "engine/scene/component.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"

namespace engine {
class Animator;
}

namespace game {

class ITwistedDailyRewardsService;
class RewardAnimationHelper;
class RewardObjectUIController;
class TwistedParkDailyRewardViewModel;

// Moves the slots of the daily gifts: today's, the next one, and a third one that is only seen while they change
// places.
class TwistedParkDailyRewardsAnimator final : public engine::Component {
public:
    using Slots = std::array<engine::Ref<TwistedParkDailyRewardViewModel>, 3>;

    void Construct(ITwistedDailyRewardsService& daily, RewardAnimationHelper& flights);
    void Init(const Slots& slots);

    void SetIdle();
    void SetIdleFinal();
    engine::Task<> PlayFirstAppear(engine::CancelToken token);
    // The parameters are for the slot that moves in: the gift of the area after the next one.
    engine::Task<> PlaySwitch(RewardEntries rewards, int areaNumber, engine::CancelToken token);
    engine::Task<> PlaySwitchToFinal(engine::CancelToken token);

    engine::Task<> PlayRewardClaimAnimation(RewardEntries rewards);
    void PlayRewardCooldownEndAnimation();
    void CancelRewardStateAnimation();
    // When the window closes, its chest drops onto the board.
    void PlayClose();

    RECORD_FROM(engine::Component, TwistedParkDailyRewardsAnimator, _animator, firstAppearDuration, switchDuration,
                dropDuration, switchToFinalDuration, rewardObjectUIController)

private:
    engine::CancelToken Token();
    void TakeOverNextReward();

    engine::Ref<engine::Animator> _animator;
    float firstAppearDuration = 0;
    float switchDuration = 0;
    float dropDuration = 0;
    float switchToFinalDuration = 0;
    engine::Ref<RewardObjectUIController> rewardObjectUIController;

    ITwistedDailyRewardsService* _daily = nullptr;
    RewardAnimationHelper* _flights = nullptr;
    engine::Ref<TwistedParkDailyRewardViewModel> _currentReward, _nextReward, _dummyReward;
    std::unique_ptr<engine::CancelSource> _cancel;
};

}  // namespace game
