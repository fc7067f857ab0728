#include "liveops/twisted_park/ui/daily/twisted_park_daily_reward_view_model.h"

#include <stdexcept>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "liveops/twisted_park/ui/shown_moment.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::TwistedParkRewardItemViewModel)
DEFINE_COMPONENT(game::TwistedParkDailyRewardAnimator)
DEFINE_COMPONENT(game::TwistedParkDailyRewardViewModel)

namespace game {

using namespace engine;
using enum TwistedDailyRewardState;

namespace {

ParameterName TriggerOf(TwistedDailyRewardState state) {
    switch (state) {
        case Dummy: return "Dummy";
        case Next: return "Next";
        case Current: return "Current";
        case InProgress: return "Progress";
    }
    throw std::out_of_range("state: a daily gift has no such state");
}

}  // namespace

void TwistedParkRewardItemViewModel::Init(std::string icon, int amount) {
    _icon = std::move(icon);
    _amount = amount;
    OnPropertyChanged("Icon", "Amount");
}

void TwistedParkDailyRewardAnimator::SetState(TwistedDailyRewardState state) {
    _animator->SetTrigger(TriggerOf(state));
    currentState = state;
}

Task<> TwistedParkDailyRewardAnimator::UpdateState(TwistedDailyRewardState state, CancelToken token) {
    const bool wasShown = currentState == Current || currentState == InProgress;
    float duration = 0;
    switch (state) {
        case Dummy: break;
        case Next: _animator->SetTrigger("ToNext"); break;
        case Current:
            _animator->SetTrigger(wasShown ? "ProgressToClaim" : "ToCurrent");
            if (!wasShown) duration = toCurrentDuration;
            break;
        case InProgress:
            _animator->SetTrigger(currentState == Current ? "ClaimToProgress" : "ToProgress");
            if (currentState != Current) duration = toCurrentDuration;
            break;
        default: TriggerOf(state);  // throws
    }
    if (duration > 0) co_await ShownMoment(duration, token, *this);
    currentState = state;
}

void TwistedParkDailyRewardViewModel::Construct(Container& container, IConfigManager& configs,
                                                TwistedParkDailyRewardsDataProvider& daily) {
    _container = &container;
    _configs = &configs;
    _daily = &daily;
}

void TwistedParkDailyRewardViewModel::Init(RewardEntries rewards, int areaNumber) {
    _areaNumber = areaNumber;
    _isHidden = areaNumber == 0;
    if (_isHidden) return OnPropertyChanged("IsHidden");
    _rewards = std::move(rewards);
    _isLastReward = _rewards.size() > kRowLength;
    ShowItems();
    OnPropertyChanged("AreaNumber", "IsLastReward", "IsHidden");
}

void TwistedParkDailyRewardViewModel::ShowItems() {
    if (!_pool) {
        _pool.emplace([this] {
            return Item(
                itemTemplate->CopyAs<TwistedParkRewardItemViewModel>({.Parent = &Owner(), .Injector = _container}));
        });
        _pool->OnTake = [](const Item& item) { item->Owner().SetActive(true); };
        _pool->OnReturn = [](const Item& item) { item->Owner().SetActive(false); };
    }
    for (Item& item : std::exchange(_items, {})) _pool->Return(std::move(item));
    for (size_t i = 0; i < _rewards.size(); ++i) {
        const Item item = _items.emplace_back(_pool->Take());
        item->Owner().SetParent(i < kRowLength ? firstRowParent.Get() : secondRowParent.Get(), false);
        item->Owner().MoveToLast();  // the pool returns the items in another order
        item->Init(IconPathOf(*_configs, _rewards[i].ResourceID), _rewards[i].Amount);
    }
}

void TwistedParkDailyRewardViewModel::SetState(TwistedDailyRewardState state) {
    _animator->SetState(state);
    ShowProgress();
}

Task<> TwistedParkDailyRewardViewModel::UpdateState(TwistedDailyRewardState state, CancelToken token) {
    co_await _animator->UpdateState(state, token);
    ShowProgress();
}

void TwistedParkDailyRewardViewModel::ShowProgress() { IsInProgress = _daily->Data->IsRewardCollected; }

}  // namespace game
