#pragma once

#include "engine/time/time_span.h"
#include "liveops/events/mini/mini_live_ops_runtime_data.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IBoosterService;
class MiniLiveOpsInfoBubblesViewModel;
class MiniLiveOpsLevelAnimator;
class MiniLiveOpsLevelsViewModel;
class OfferRewardIconHelper;

// One level with its reward.
class MiniLiveOpsLevelViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<MiniLiveOpsRewardStatusType> Status{this};
    engine::Property<int> Level{this};
    engine::Property<bool> IsTarget{this};  // the next to be reached
    engine::Property<int> RewardCount{this};
    // For the tooltip of a booster.
    engine::Property<bool> IsInstantBooster{this};
    engine::Property<bool> HasTimer{this};
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> IsTooltipActive{this};
    engine::Property<bool> TakesTap{this};  // it has a tooltip, or a reward that waits
    engine::Property<std::string> Name{this};
    engine::Property<std::string> Description{this};
    engine::Ref<MiniLiveOpsLevelAnimator> Animator;

    void Construct(IConfigManager& configs, IBoosterService& boosters, OfferRewardIconHelper& icons);
    void Init(std::shared_ptr<MiniLiveOpsRuntimeData> run, MiniLiveOpsInfoBubblesViewModel& bubbles,
              MiniLiveOpsLevelsViewModel& levels, int index);
    void UpdateInfo();
    void OnClickedHandler();

    BOUND(Icon, Status, Level, IsTarget, RewardCount, IsInstantBooster, HasTimer, Timer, IsTooltipActive, Name,
          Description, TakesTap, OnClickedHandler)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsLevelViewModel, Animator)

private:
    const IConfigManager* _configs = nullptr;
    const IBoosterService* _boosters = nullptr;
    const OfferRewardIconHelper* _icons = nullptr;
    std::shared_ptr<MiniLiveOpsRuntimeData> _run;
    engine::Ref<MiniLiveOpsInfoBubblesViewModel> _bubbles;
    engine::Ref<MiniLiveOpsLevelsViewModel> _levels;
};

}  // namespace game
