#include "liveops/events/mini/ui/mini_live_ops_button_view_model.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/events/mini/mini_live_ops_service.h"
#include "liveops/events/mini/mini_live_ops_settings.h"
#include "liveops/events/mini/ui/mini_live_ops_animators.h"
#include "liveops/events/mini/ui/mini_live_ops_view_model.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "offers/ui/rewards/reward_tiles.h"
#include "simulation/boosters/i_booster_service.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::MiniLiveOpsButtonViewModel)

namespace game {

using namespace engine;

void MiniLiveOpsButtonViewModel::Construct(MiniLiveOpsService& events, UIService& ui, OfferRewardIconHelper& icons,
                                           IBoosterService& boosters) {
    _events = &events;
    _ui = &ui;
    _icons = &icons;
    _boosters = &boosters;
}

void MiniLiveOpsButtonViewModel::OnInit() {
    _event = _events->TryGetProcessor(Id());
    if (!_event) return LogError("Could not find processor " + Id());
    const MiniLiveOpsConfig& config = _event->Config();
    EventIcon = _event->Decor().EventIcon;
    CurrencyIcon = _event->Decor().CurrencyIcon;
    ShowFinaleRewardsChest = config.FinalRewardIDs.size() > 1;
    finalReward->ShowCounted(_icons->GetIconPath(config.FinalRewardIDs.at(0)), config.FinalRewardCounts.at(0));

    _event->RewardController.OnGetReward.Add(*this, [this](int) { UpdateRewards(); });
    _event->RewardController.OnGetFinalReward.Add(*this, [this] { UpdateRewards(); });
    _event->ProgressCalculator.OnProgressUpdated.Add(*this, [this](int) { UpdateProgress(); });
    _event->ProgressCalculator.OnLevelUpdated.Add(*this, [this] { UpdateRewards(); });
    UpdateProgress();
    UpdateRewards();
    OnUpdate();
}

void MiniLiveOpsButtonViewModel::UpdateProgress() {
    const MiniLiveOpsRuntimeData& run = *_event->RuntimeData();
    const MiniLiveOpsLevel* next = run.NextLevel();
    HasNextLevel = next != nullptr;
    ShowProgress(run.CurrentLevelNumber(), next ? run.Progress() : 1, next ? next->ScoresToReachLevel : 1);
}

void MiniLiveOpsButtonViewModel::UpdateRewards() {
    const MiniLiveOpsRuntimeData& run = *_event->RuntimeData();
    FinalRewardReadyToCollect = run.FinalRewardStatus() == MiniLiveOpsRewardStatusType::Reached;
    ShowNotification = *FinalRewardReadyToCollect || _event->RewardController.HasUncollectedRewards();
    FinalRewardCollected = run.FinalRewardStatus() == MiniLiveOpsRewardStatusType::Collected;
    if (const MiniLiveOpsLevel* next = run.NextLevel()) {
        reward->ShowCounted(_icons->GetIconPath(next->RewardId()), next->RewardAmount);
        IsInstantBooster = _boosters->IsInstantBooster(next->RewardId());
    }
}

void MiniLiveOpsButtonViewModel::OnUpdate() {
    if (!_event) return;
    ShowTimeOf(*_event, _event->Config().Duration);
    bool isBought = _event->Data().OfferIsBought;
    if (isBought && !*OfferIsBought) currencyAnimator->PlayTransitionToBoughtAnimation();
    OfferIsBought = isBought;
}

void MiniLiveOpsButtonViewModel::OnButtonClicked() {
    _ui->ShowWindow<MiniLiveOpsViewModel>([id = Id()](MiniLiveOpsViewModel& window) { window.Init(id); });
}

}  // namespace game
