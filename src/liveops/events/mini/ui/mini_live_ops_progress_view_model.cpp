#include "liveops/events/mini/ui/mini_live_ops_progress_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/events/mini/mini_live_ops_processor.h"
#include "liveops/events/mini/mini_live_ops_settings.h"
#include "liveops/events/mini/ui/mini_live_ops_animators.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/reward_tiles.h"
#include "simulation/boosters/i_booster_service.h"
#include "ui/entity/bubble_values.h"

DEFINE_COMPONENT(game::MiniLiveOpsProgressViewModel)

namespace game {

using namespace engine;

namespace {

TimeSpan TimeInWindow(const MiniLiveOpsProcessor& event) {
    using enum LiveOpsStatus;
    if (event.IsPlayable()) return event.TimeLeft();
    LiveOpsStatus status = event.Data().Status;
    bool hasRunOut = status == Rewards || status == LastShow || status == WaitingLastShow || status == Finished;
    return TimeSpan::FromSeconds(hasRunOut ? 0 : event.Config().Duration);
}

}  // namespace

bool IsOver(const MiniLiveOpsProcessor& event) {
    return event.Data().Status == LiveOpsStatus::Cooldown || event.Data().Status == LiveOpsStatus::WaitingLastShow;
}

void MiniLiveOpsProgressViewModel::Construct(IBoosterService& boosters, OfferRewardIconHelper& icons) {
    _boosters = &boosters;
    _icons = &icons;
}

void MiniLiveOpsProgressViewModel::Init(const MiniLiveOpsProcessor& event) {
    _event = &event;
    bool isSameRun = std::exchange(_run, event.RuntimeData()) == event.RuntimeData();
    CurrencyIcon = event.Decor().CurrencyIcon;
    currencyAnimator->Reset();
    // If this run is shown for the first time, the update below animates the whole change.
    OfferIsBought = isSameRun && event.Data().OfferIsBought;
    if (OfferIsBought) currencyAnimator->SetForceBoughtAnimation();
    UpdateRewardPreview();
    OnUpdate();
}

void MiniLiveOpsProgressViewModel::OnUpdate() {
    if (!_run) return;
    Timer = TimeInWindow(*_event);
    LiveOpsIsOver = IsOver(*_event);
    if (const MiniLiveOpsLevel* next = _run->NextLevel()) {
        CurrentProgress = _run->Progress();
        NextLevelProgress = next->ScoresToReachLevel;
        ProgressFill = ShareOf(CurrentProgress, NextLevelProgress);
    }
    if (_shownLevel != _run->CurrentLevelNumber()) UpdateRewardPreview();
    if (_run->Data.OfferIsBought && !*OfferIsBought) currencyAnimator->PlayTransitionToBoughtAnimation();
    OfferIsBought = _run->Data.OfferIsBought;
    FinalRewardIsCollected = _run->FinalRewardStatus() == MiniLiveOpsRewardStatusType::Collected;
}

void MiniLiveOpsProgressViewModel::UpdateRewardPreview() {
    _shownLevel = _run->CurrentLevelNumber();
    const MiniLiveOpsLevel* next = _run->NextLevel();
    HasNextLevel = next != nullptr;
    if (!next) return;
    item->ShowCounted(_icons->GetIconPath(next->RewardId()), next->RewardAmount);
    IsInstantBooster = _boosters->IsInstantBooster(next->RewardId());
}

}  // namespace game
