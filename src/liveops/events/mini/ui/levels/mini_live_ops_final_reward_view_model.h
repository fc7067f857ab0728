#pragma once

#include "liveops/events/mini/mini_live_ops_runtime_data.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class MiniLiveOpsInfoBubblesViewModel;
class MiniLiveOpsProcessor;
class OfferRewardIconHelper;
class RewardList;

// Lists a final reward of several things.
class MiniLiveOpsFinalRewardTooltipViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> TooltipIsActive{this};

    void Init(const MiniLiveOpsConfig& config);
    void CloseTooltip() { TooltipIsActive = false; }

    BOUND(TooltipIsActive, CloseTooltip)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsFinalRewardTooltipViewModel, _infoBubbles, _rewards)

private:
    engine::Ref<MiniLiveOpsInfoBubblesViewModel> _infoBubbles;
    engine::Ref<RewardList> _rewards;
};

// A tap claims the final reward when it is reached, and otherwise shows what it is.
class MiniLiveOpsFinalRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> RewardSprite{this};
    engine::Property<bool> IsNotReached{this};
    engine::Property<bool> IsReached{this};
    engine::Property<bool> IsCollected{this};
    engine::Property<bool> IsMultiReward{this};
    engine::Event<> OnGetRewardClicked;

    void Construct(OfferRewardIconHelper& icons) { _icons = &icons; }
    void Init(const MiniLiveOpsProcessor& event);
    void OnClickHandler();

    BOUND(RewardSprite, IsNotReached, IsReached, IsCollected, IsMultiReward, OnClickHandler)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsFinalRewardViewModel, _infoBubbles, _tooltip)

private:
    void UpdateData(MiniLiveOpsRewardStatusType status);

    engine::Ref<MiniLiveOpsInfoBubblesViewModel> _infoBubbles;
    engine::Ref<MiniLiveOpsFinalRewardTooltipViewModel> _tooltip;
    const OfferRewardIconHelper* _icons = nullptr;
    std::shared_ptr<MiniLiveOpsRuntimeData> _run;
};

}  // namespace game
