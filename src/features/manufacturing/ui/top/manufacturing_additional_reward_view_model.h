#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/motion/tween.h"
#include "engine/tasks/task.h"
#include "liveops/framework/ui/hud/progress_animator.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AudioService;
class ICommandsProcessor;
class IConfigManager;
class ManufacturingPopupViewModel;
class ManufacturingService;
class RewardPreviewViewModel;
class RewardsPopupHelper;
struct ManufacturingComponent;
struct ManufacturingRewardConfig;

// The house's bar of rewards. It moves from what the player last saw to what the house has earned. When it is full, the
// reward is paid; if the window was closed before that, the next opening pays it.
class ManufacturingAdditionalRewardViewModel : public ViewModelBehaviour, public IViewModelWithProgress {
public:
    engine::Property<bool> HasReward{this};  // false past the last level of a house without a cycle
    engine::Property<bool> IsGoodsReward{this};
    engine::Property<bool> IsMultipleReward{this};
    engine::Property<std::string> MainRewardIcon{this};
    engine::Property<std::string> SecondaryRewardIcon{this};
    engine::Property<int> MainRewardCount{this};
    engine::Property<int> SecondaryRewardCount{this};

    int TargetProgress() const override { return _targetProgress; }
    void SetTargetProgress(int value) override;
    int CurrentProgress() const override { return _currentProgress; }
    void SetCurrentProgress(int value) override;
    float ProgressFillAmount() const;

    void Construct(IConfigManager& configs, ICommandsProcessor& commands, AudioService& audio,
                   RewardsPopupHelper& rewardWindows, ManufacturingService& manufacturing) {
        _configs = &configs;
        _commands = &commands;
        _audio = &audio;
        _rewardWindows = &rewardWindows;
        _manufacturing = &manufacturing;
    }
    void Init(const EntityPtr& house);
    // Stops the bar, and lets go of the house.
    void Clear();
    void UpdateProgress();
    int GetTargetPointsForLevel(int level) const;

    BOUND(HasReward, IsGoodsReward, IsMultipleReward, MainRewardIcon, SecondaryRewardIcon, MainRewardCount,
          SecondaryRewardCount, TargetProgress, CurrentProgress, ProgressFillAmount)
    RECORD_FROM(ViewModelBehaviour, ManufacturingAdditionalRewardViewModel, _mainWindow, _progressBarAnimator, _rewards)

private:
    ManufacturingComponent& Line() const;
    const ManufacturingRewardConfig* RewardOf(int level) const;
    bool IsRewardDue() const;
    void UpdateReward(bool withAnim);
    void FillPreview(const ManufacturingRewardConfig* reward);
    void AnimateProgress(int current, bool withReward);
    void RememberShown(int progress);
    void TryPlayReward();
    void PlayReward();
    engine::Task<> GiveReward(const ManufacturingRewardConfig* reward);
    engine::Task<> OnRewardWindowClosed();

    engine::Ref<ManufacturingPopupViewModel> _mainWindow;
    engine::Ref<ProgressAnimator> _progressBarAnimator;  // without one the bar jumps
    std::vector<engine::Ref<RewardPreviewViewModel>> _rewards;

    IConfigManager* _configs = nullptr;
    ICommandsProcessor* _commands = nullptr;
    AudioService* _audio = nullptr;
    RewardsPopupHelper* _rewardWindows = nullptr;
    ManufacturingService* _manufacturing = nullptr;
    EntityPtr _house;
    int _targetProgress = 1;
    int _currentProgress = 1;
    engine::Tween _previewTween;
};

}  // namespace game
