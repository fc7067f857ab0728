#pragma once

#include <vector>

#include "engine/tasks/task.h"
#include "engine/time/time_span.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class ITimeService;
class ITwistedDailyRewardsService;
class TwistedParkDailyRewardViewModel;
class TwistedParkDailyRewardsAnimator;
class TwistedParkDailyRewardsDataProvider;
class TwistedParkDataProvider;

// The panel of the daily gifts below the map.
class TwistedParkDailyRewardsViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    void Construct(ITwistedDailyRewardsService& daily, TwistedParkDataProvider& park,
                   TwistedParkDailyRewardsDataProvider& data, ITimeService& time);

    void InitState();
    engine::Task<> TakeDailyReward();
    void OnUpdate() override;

    // The time until the next gift.
    engine::TimeSpan Timer() const { return _timer; }
    bool ZeroAreasHealed() const;
    // The look depends on how many healed areas the map has shown: up to all but two, all but one, or all.
    bool IsCommonReward() const { return !ZeroAreasHealed() && ShownHeals() < AreaCount() - 1; }
    bool IsPreLastReward() const { return !ZeroAreasHealed() && ShownHeals() == AreaCount() - 1; }
    bool IsLastReward() const { return !ZeroAreasHealed() && ShownHeals() == AreaCount(); }

    BOUND(Timer, ZeroAreasHealed, IsCommonReward, IsPreLastReward, IsLastReward, TakeDailyReward)
    RECORD_FROM(ViewModelBehaviour, TwistedParkDailyRewardsViewModel, _rewards, _animator)

private:
    int ShownHeals() const;
    int AreaCount() const;

    // today's gift, the next one, and the hidden third slot
    std::vector<engine::Ref<TwistedParkDailyRewardViewModel>> _rewards;
    engine::Ref<TwistedParkDailyRewardsAnimator> _animator;

    ITwistedDailyRewardsService* _daily = nullptr;
    const TwistedParkDataProvider* _park = nullptr;
    const TwistedParkDailyRewardsDataProvider* _data = nullptr;
    const ITimeService* _time = nullptr;
    engine::TimeSpan _timer;
};

}  // namespace game
