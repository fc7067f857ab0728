#pragma once

#include <memory>
#include <vector>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class MiniLiveOpsFinalRewardViewModel;
class MiniLiveOpsInfoBubblesViewModel;
class MiniLiveOpsLevelViewModel;
class MiniLiveOpsProcessor;
class MiniLiveOpsRuntimeData;
class RewardAnimationHelper;
class RewardObjectUIController;
class RewardsPopupHelper;

// The page of a mini event's levels and its final reward.
class MiniLiveOpsLevelsViewModel final : public ViewModelBehaviour {
public:
    void Construct(engine::Container& container, RewardAnimationHelper& flights, RewardsPopupHelper& rewardWindows);
    void Init(MiniLiveOpsProcessor& event);
    // Hides all levels, and shows them again one after another. A later call, or closing the window, stops this.
    engine::Task<> ShowLevels(float extraDelay);
    void TryGetReward(MiniLiveOpsLevelViewModel& item);
    void TryGetFinalRewardClicked();
    void OnClose() override;

    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsLevelsViewModel, levelTemplate, levelsContainer, finalRewardViewModel,
                rewardObjectUIController, infoBubblesViewModel, delayBeforeShowingRewards, delayBetweenShowingRewards)

private:
    void Rebuild();

    engine::TemplateRef levelTemplate;
    engine::Ref<engine::Object> levelsContainer;
    engine::Ref<MiniLiveOpsFinalRewardViewModel> finalRewardViewModel;
    engine::Ref<RewardObjectUIController> rewardObjectUIController;
    engine::Ref<MiniLiveOpsInfoBubblesViewModel> infoBubblesViewModel;
    float delayBeforeShowingRewards = 0.2f;
    float delayBetweenShowingRewards = 0.2f;

    engine::Container* _container = nullptr;
    RewardAnimationHelper* _flights = nullptr;
    RewardsPopupHelper* _rewardWindows = nullptr;
    MiniLiveOpsProcessor* _event = nullptr;
    std::shared_ptr<MiniLiveOpsRuntimeData> _run;  // the run that the items show
    std::vector<engine::Ref<MiniLiveOpsLevelViewModel>> _items;
    int _reveal = 0;  // counts the calls of ShowLevels; only the latest one continues
};

}  // namespace game
