#pragma once

#include <string>
#include <vector>

#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/framework/ui/hud/progress_animator.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Container;
class ParticleSystem;
}  // namespace engine

namespace game {

class AudioService;
class DovoredoVaruProcessor;
class DovoredoVaruViewModel;
class IConfigManager;
class IWallet;
class RecordViewModel;
class RewardPreviewViewModel;
class RewardsPopupHelper;

// The track of rewards over the reels: a bar of logs towards the next one, and the gift that holds it. Rewards that are
// due are claimed one after another, each with its window.
class DovoredoVaruAdditionalRewardViewModel final : public ViewModelBehaviour, public IViewModelWithProgress {
public:
    void Construct(IConfigManager& configs, IWallet& wallet, AudioService& audio, RewardsPopupHelper& rewardWindows,
                   engine::Container& container);

    int TargetProgress() const override { return _targetProgress; }
    void SetTargetProgress(int value) override;
    int CurrentProgress() const override { return _currentProgress; }
    void SetCurrentProgress(int value) override;
    // The share of the way from the last threshold to the next one.
    float ProgressFillAmount() const;

    void Init(DovoredoVaruProcessor& luck);
    // The object that collected logs fly to.
    engine::Object& LogTransform() const;
    // A flight of logs has landed. "logs" is how many the player had when it started: a spin may send several flights,
    // which must not be counted twice.
    void OnLogsLanded(int logs);
    // Whether a reward is due, or still being handed over. It is claimed when logs land.
    bool HasRewardDue() const;
    // Claims a reward that is due although no logs have landed. Call it when nothing flies any more.
    void ClaimDueReward();
    // Called when the window closes. Rewards that are due wait until it opens again.
    void Clear();
    void RewardClicked();

    BOUND(TargetProgress, CurrentProgress, ProgressFillAmount, RewardClicked)
    RECORD_FROM(ViewModelBehaviour, DovoredoVaruAdditionalRewardViewModel, _window, _progressAnimator, _record, _log,
                _logEffect, _preview, _previewsParent, _gift, _giftEffect, _giftOpening)

private:
    void UpdateReward(bool isAnimated);
    void FillPreviews();
    void UpdateProgress(int logs, bool isAnimated);
    void TakeReward();
    void PlayReward(const RewardEntries& rewards);

    engine::Ref<DovoredoVaruViewModel> _window;
    engine::Ref<ProgressAnimator> _progressAnimator;
    engine::Ref<RecordViewModel> _record;
    engine::Ref<engine::Animator> _log;
    engine::Ref<engine::ParticleSystem> _logEffect;
    engine::TemplateRef _preview;
    engine::Ref<engine::Object> _previewsParent;
    engine::Ref<engine::Animator> _gift;
    engine::Ref<engine::ParticleSystem> _giftEffect;
    float _giftOpening = 0.9f;  // seconds until it shows what it holds

    IConfigManager* _configs = nullptr;
    const IWallet* _wallet = nullptr;
    AudioService* _audio = nullptr;
    RewardsPopupHelper* _rewardWindows = nullptr;
    engine::Container* _container = nullptr;

    DovoredoVaruProcessor* _luck = nullptr;
    std::vector<engine::Ref<RewardPreviewViewModel>> _previews;
    engine::Tween _previewsTween;
    int _targetProgress = 1;
    int _currentProgress = 1;
    int _lastLogs = 0;
    bool _isClaiming = false;  // from the filling bar until the reward's window opens
    engine::Tween _giftTween;
};

}  // namespace game
