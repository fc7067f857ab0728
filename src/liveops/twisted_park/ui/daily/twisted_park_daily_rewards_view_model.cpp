#include "liveops/twisted_park/ui/daily/twisted_park_daily_rewards_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_reward_view_model.h"
#include "liveops/twisted_park/ui/daily/twisted_park_daily_rewards_animator.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/time/i_time_service.h"

DEFINE_COMPONENT(game::TwistedParkDailyRewardsViewModel)

namespace game {

using namespace engine;

namespace {

constexpr int kFirstAreaIndex = 1001;

}  // namespace

void TwistedParkDailyRewardsViewModel::Construct(ITwistedDailyRewardsService& daily, TwistedParkDataProvider& park,
                                                 TwistedParkDailyRewardsDataProvider& data, ITimeService& time) {
    _daily = &daily;
    _park = &park;
    _data = &data;
    _time = &time;
}

bool TwistedParkDailyRewardsViewModel::ZeroAreasHealed() const {
    const TwistedParkData* park = _park ? _park->Data.Get() : nullptr;
    return !park || park->AreasData.HealedAreasIndices.empty();
}

int TwistedParkDailyRewardsViewModel::ShownHeals() const { return _park->Data->VisualData.HealedAreasCount; }

int TwistedParkDailyRewardsViewModel::AreaCount() const { return _daily->AreaCount(); }

void TwistedParkDailyRewardsViewModel::InitState() {
    int lastIndex = 0;
    for (const auto* config : _daily->Configs()) lastIndex = std::max(lastIndex, config->Index);

    const TwistedVisualData& shown = _park->Data->VisualData;
    const int firstIndex = shown.LastHealedIndex > 0 ? shown.LastHealedIndex : kFirstAreaIndex;
    const int firstNumber = std::max(shown.HealedAreasCount, 1);
    for (int i = 0; i < std::ssize(_rewards); ++i) {
        const int index = firstIndex + i;
        index > lastIndex ? _rewards[i]->Init({}, 0) : _rewards[i]->Init(_daily->GetRewards(index), firstNumber + i);
    }
    _animator->Init({_rewards.at(0), _rewards.at(1), _rewards.at(2)});
    OnPropertyChanged("IsCommonReward", "IsPreLastReward", "IsLastReward", "ZeroAreasHealed");
}

// CanCollectReward also stops a second tap, which would take tomorrow's gift.
Task<> TwistedParkDailyRewardsViewModel::TakeDailyReward() {
    if (!_daily->CanCollectReward()) co_return;
    const Ref<TwistedParkDailyRewardsAnimator> animator = _animator;
    RewardEntries rewards = co_await _daily->TakeRewards();
    if (animator) animator->PlayRewardClaimAnimation(std::move(rewards)).Forget();
}

void TwistedParkDailyRewardsViewModel::OnUpdate() {
    if (!_data->Data || !_data->Data->IsRewardCollected) return;
    _timer = _data->Data->UpdateTime - _time->CurrentLocal();
    if (_timer < TimeSpan()) _animator->PlayRewardCooldownEndAnimation();
    OnPropertyChanged("Timer");
}

}  // namespace game
