#include "liveops/twisted_park/ui/event/park_healing_progress_bar.h"

#include <algorithm>

#include "engine/math/interpolate.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/tasks/wait.h"
#include "engine/ui/widgets/scroll_view.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/healing/park_healing_commands.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_processor.h"
#include "liveops/twisted_park/ui/park_chest.h"
#include "ui/rewards/reward_animation_helper.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/scrolling/scroll_view_focus_extension.h"
#include "ui/switchers/state_switchers.h"
#include "ui/view_models/icon_path.h"

namespace game {
using ParkHealingRewardStateSwitcher = BaseStateSwitcher<RewardState>;
}

DEFINE_COMPONENT(game::ParkHealingRewardStateSwitcher)
DEFINE_COMPONENT(game::ParkHealingRewardViewModel)
DEFINE_COMPONENT(game::ParkHealingProgressBarAnimator)
DEFINE_COMPONENT(game::ParkHealingProgressBarViewModel)

namespace game {

using namespace engine;

namespace {

float ShareOfLevel(int points, int price) {
    return price <= 0 ? 0 : Clamp01(static_cast<float>(points) / static_cast<float>(price));
}

}  // namespace

void ParkHealingRewardViewModel::SetRewardState(game::RewardState state) {
    RewardState = state;
    OnPropertyChanged("Interactable");
}

void ParkHealingProgressBarAnimator::SetFillAmount(float amount) {
    _fillAmount = amount;
    OnPropertyChanged("FillAmount");
}

void ParkHealingProgressBarAnimator::FillBar(float startFill, float endFill) {
    SetFillAmount(startFill);
    _barTween.Kill();
    _barTween = Sequence()
                    .Wait(_delay)
                    .Append(Animate(startFill, endFill, _sliderDuration, [this](float fill) { SetFillAmount(fill); }))
                    .BoundTo(*this);
}

void ParkHealingProgressBarAnimator::PlayRewardClaimAnimation(Object& source, const RewardEntry& reward,
                                                              const ParkHealingLiveOpsProcessor& event) {
    CollectInChest(*rewardObjectUIController, event.RewardObject());
    _flights->PlayRewardClaimAnimation(source, rewardObjectUIController.Get(), reward.ResourceID, reward.Amount);
}

void ParkHealingProgressBarAnimator::PlayRewardsScrollAnimation(Object& target) {
    _scrollBlocker->SetActive(true);
    _scrollTween.Kill();
    _scrollTween = ScrollViewFocusExtension::AnimatedScroll(*_scrollRect, target, _scrollDuration).OnKill([this] {
        if (_scrollBlocker) _scrollBlocker->SetActive(false);
    });
}

void ParkHealingProgressBarViewModel::Construct(Container& container, IEventRouter& events,
                                                ICommandsProcessor& commands, IConfigManager& configs) {
    _injector = &container;
    _events = &events;
    _commands = &commands;
    _configs = &configs;
}

void ParkHealingProgressBarViewModel::Fill(ParkHealingLiveOpsProcessor& event) {
    _event = &event;
    SpawnRewards();
    CalculateProgress();
    _events->Get<ParkHealingLevelStateUpdatedEvent>()
        .Subscribe([this] { OnLevelStateUpdated(); })
        .AddTo(_subscriptions);
    _events->Get<LiveOpsDeactivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsDeactivated(id); })
        .AddTo(_subscriptions);
    const bool areRewardsShown = _event->Data().IsRewardsShown;
    UpdateScroll(FindTarget(areRewardsShown), areRewardsShown).Forget();
}

void ParkHealingProgressBarViewModel::SpawnRewards() {
    const ParkHealingLiveOpsConfig& config = _event->Config();
    for (size_t i = 0; i < config.RewardIds.size(); ++i) {
        auto& item =
            rewardTemplate->CopyAs<ParkHealingRewardViewModel>({.Parent = _container.Get(), .Injector = _injector});
        item.RewardId = item.CurrencyId = config.RewardIds[i];
        item.Icon = IconPathOf(*_configs, config.RewardIds[i]);
        item.Amount = config.RewardAmount.at(i);
        item.SetRewardState(_event->RuntimeData()->LevelsStates.at(i));
        item.Claimed.Add(*this, [this](ParkHealingRewardViewModel& claimed) { OnRewardClaimClicked(claimed); });
        _rewards.emplace_back(item);
    }
}

void ParkHealingProgressBarViewModel::CalculateProgress() {
    ParkHealingData& data = _event->Data();
    const int price = _event->RuntimeData()->NextLevelPoints;
    Progress = _event->Progress();
    Goal = price;

    const float levels = static_cast<float>(_event->Config().RewardScoresCost.size());
    auto fillAt = [&](int level, int points) {
        return Clamp01((static_cast<float>(level) + ShareOfLevel(points, price)) / levels);
    };
    _animator->FillBar(fillAt(data.PreviousLevelIndex, data.PreviousProgress),
                       fillAt(data.CurrentLevelIndex, data.CurrentProgress));
    data.PreviousLevelIndex = data.CurrentLevelIndex;
    data.PreviousProgress = data.CurrentProgress;
    ShowHealingLiveOpsProgressBarCommand shown{
        .ID = data.ID, .Progress = data.CurrentProgress, .LevelIndex = data.CurrentLevelIndex};
    _commands->Execute(std::move(shown)).Forget();
}

ParkHealingRewardViewModel* ParkHealingProgressBarViewModel::FindTarget(bool areRewardsShown) const {
    if (_rewards.empty()) return nullptr;
    auto unclaimed =
        std::ranges::find_if(_rewards, [](const auto& item) { return item->RewardState != RewardState::Claimed; });
    return !areRewardsShown || unclaimed == _rewards.end() ? _rewards.back().Get() : unclaimed->Get();
}

// When the list is first opened in a run, it scrolls visibly past all rewards.
Task<> ParkHealingProgressBarViewModel::UpdateScroll(Ref<ParkHealingRewardViewModel> target, bool areRewardsShown) {
    const Ref<ParkHealingProgressBarViewModel> self = *this;
    const std::string id = _event->Data().ID;
    co_await NextFrame();
    if (!self || !target) co_return;
    if (areRewardsShown) {
        ScrollViewFocusExtension::InstantScroll(*_scrollRect, target->Owner());
        co_return;
    }
    _animator->PlayRewardsScrollAnimation(target->Owner());
    UpdateIsParkRewardsShownCommand shown{.ID = id, .IsRewardsShown = true};
    _commands->Execute(std::move(shown)).Forget();
}

void ParkHealingProgressBarViewModel::OnRewardClaimClicked(ParkHealingRewardViewModel& item) {
    const auto index = static_cast<int>(std::ranges::find(_rewards, Ref(item)) - _rewards.begin());
    if (std::optional<RewardEntry> reward = _event->TryClaimReward(index))
        _animator->PlayRewardClaimAnimation(item.ResourceFlyRoot(), *reward, *_event);
}

void ParkHealingProgressBarViewModel::OnLevelStateUpdated() {
    const auto& runtime = _event->RuntimeData();
    if (!runtime) return;
    for (size_t i = 0; i < _rewards.size(); ++i) _rewards[i]->SetRewardState(runtime->LevelsStates.at(i));
}

void ParkHealingProgressBarViewModel::OnLiveOpsDeactivated(const std::string& id) {
    if (id != _event->Data().ID) return;
    _event->ClaimAllUncollectedRewards();
    // Marked as paid, or the end of the event would pay them again.
    UpdateParkHasUnclaimedRewardsCommand settled{.ID = id, .HasUnclaimedRewards = false};
    _commands->Execute(std::move(settled)).Forget();
    for (const auto& item : _rewards) {
        if (item->RewardState != RewardState::Ready) continue;
        item->SetRewardState(RewardState::Claimed);
        _animator->PlayRewardClaimAnimation(item->ResourceFlyRoot(), {item->CurrencyId, item->Amount}, *_event);
    }
}

void ParkHealingProgressBarViewModel::BeforeClose() {
    _subscriptions.Dispose();
    if (_event) _event->ResetRewardObject();
}

void ParkHealingProgressBarViewModel::Clear() {
    _subscriptions.Dispose();
    for (const auto& item : std::exchange(_rewards, {})) item->Owner().Destroy();
}

}  // namespace game
