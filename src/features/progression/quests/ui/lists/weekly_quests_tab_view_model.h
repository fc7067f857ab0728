#pragma once

#include <string>

#include "engine/motion/tween.h"
#include "features/progression/quests/ui/lists/quests_tab.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IWallet;
class RewardAnimationHelper;
class RewardObjectUIController;

// One prize on the week's track.
class WeeklyRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ResourceId{this};
    engine::Property<std::string> Icon{this};
    engine::Property<int> Count{this};
    engine::Property<int> Points{this};  // the points needed for it
    engine::Property<bool> IsDefault{this};
    engine::Property<bool> IsRewardAvailable{this};
    engine::Property<bool> IsRewardReceived{this};
    engine::Ref<engine::Object> ResourceFlyRoot;
    engine::Event<> Chosen;

    void SetState(bool isRewardReady, bool isRewardTaken);
    void ReceiveReward() { Chosen(); }

    BOUND(ResourceId, Icon, Count, Points, IsDefault, IsRewardAvailable, IsRewardReceived, ReceiveReward)
    RECORD_FROM(ViewModelBehaviour, WeeklyRewardViewModel, ResourceFlyRoot)
};

class WeeklyHelpViewModel final : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, WeeklyHelpViewModel)
};

// The week's quests, and a track with the prizes for their points.
class WeeklyQuestsTabViewModel final : public QuestsTab, public engine::IUpdated {
public:
    engine::Property<int> Progress{this};  // the points that the moving bar shows now
    engine::Property<float> RelativeProgress{this};
    engine::Property<int> Target{this};
    engine::Property<engine::TimeSpan> Timer{this};

    void Construct(IWallet& wallet, RewardAnimationHelper& rewardFlights);
    const QuestList& Quests() const override;
    void UpdateQuestViews() override;
    void UpdateQuestProgress() override { UpdateProgress(false); }
    void WindowCloseHandler() override;
    void OpenHelpWindow();
    void OnUpdate() override;

    BOUND(Progress, RelativeProgress, Target, Timer, OpenHelpWindow)
    RECORD_FROM(QuestsTab, WeeklyQuestsTabViewModel, _rewardTemplate, _rewardsParent, _panelSize, _gift,
                _sliderDuration)

private:
    void OnSelection() override;
    void SpawnRewards();
    void UpdateProgress(bool isForced);
    // Claims all prizes that have been reached, whichever was tapped.
    void ClaimRewards();

    engine::TemplateRef _rewardTemplate;
    engine::Ref<engine::Object> _rewardsParent;
    float _panelSize = 0;  // from the track's middle to either end
    engine::Ref<RewardObjectUIController> _gift;
    float _sliderDuration = 0;

    const IWallet* _wallet = nullptr;
    RewardAnimationHelper* _rewardFlights = nullptr;
    std::vector<engine::Ref<WeeklyRewardViewModel>> _spawnedRewards;
    engine::Tween _sliderTween;
};

}  // namespace game
