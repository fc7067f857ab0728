#include "liveops/events/mini/ui/levels/mini_live_ops_final_reward_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/events/mini/mini_live_ops_processor.h"
#include "liveops/events/mini/ui/levels/mini_live_ops_info_bubbles_view_model.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "ui/rewards/reward_list.h"

DEFINE_COMPONENT(game::MiniLiveOpsFinalRewardTooltipViewModel)
DEFINE_COMPONENT(game::MiniLiveOpsFinalRewardViewModel)

namespace game {

using namespace engine;

void MiniLiveOpsFinalRewardTooltipViewModel::Init(const MiniLiveOpsConfig& config) {
    _infoBubbles->Register(*this);
    _rewards->Show(CombineResources(config.FinalRewardIDs, config.FinalRewardCounts));
}

void MiniLiveOpsFinalRewardViewModel::Init(const MiniLiveOpsProcessor& event) {
    _tooltip->CloseTooltip();
    if (_run == event.RuntimeData()) return;
    if (_run) _run->OnFinalRewardStatusUpdated.RemoveAllOf(*this);
    _run = event.RuntimeData();
    const MiniLiveOpsConfig& config = event.Config();
    _tooltip->Init(config);
    RewardSprite = _icons->GetIconPath(config.FinalRewardIDs.at(0));
    IsMultiReward = config.FinalRewardIDs.size() > 1;
    _run->OnFinalRewardStatusUpdated.Add(*this, [this](MiniLiveOpsRewardStatusType status) { UpdateData(status); });
    UpdateData(_run->FinalRewardStatus());
}

void MiniLiveOpsFinalRewardViewModel::UpdateData(MiniLiveOpsRewardStatusType status) {
    IsNotReached = status == MiniLiveOpsRewardStatusType::NotReached;
    IsReached = status == MiniLiveOpsRewardStatusType::Reached;
    IsCollected = status == MiniLiveOpsRewardStatusType::Collected;
}

void MiniLiveOpsFinalRewardViewModel::OnClickHandler() {
    if (IsReached) return OnGetRewardClicked();
    _tooltip->TooltipIsActive = *IsMultiReward;
    if (IsMultiReward) _infoBubbles->IsInfoBubbleActive = true;
}

}  // namespace game
