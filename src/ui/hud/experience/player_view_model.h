#pragma once

#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/hud/experience/level_standing.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AvatarsDataProvider;
class BounceEffectController;
class IAvatarsService;
class IEventRouter;
class IUiManager;
class RectPulseAnimation;

// The player's portrait, with the level and experience of the main map level.
class PlayerViewModel : public ViewModelBehaviour, public IGameUIInitializable {
public:
    engine::Property<bool> HasNotification{this};  // there is a new portrait
    engine::Property<std::string> AvatarIcon{this};
    engine::Property<int> Level{this};
    engine::Property<int> Experience{this};
    engine::Property<int> MaxExperience{this};
    float Progress() const { return Shown().Progress(); }

    void Construct(IEventRouter& events, IAvatarsService& avatars, AvatarsDataProvider& avatarsData,
                   PlayerExperienceService& experience, IUiManager& windows);
    void Init() override;
    void UpdateNotificationStatus();

    // Both show the real values and release the panel.
    void UpdateExperienceValue(bool withAnimation);
    void UpdateExperienceValue(float duration);
    // While it is held, the panel doesn't change, because stars are flying to it.
    void SetManualAnimationState(bool isManual) { _isManual = isManual; }
    void ReleaseAnimation() { _isManual = false; }
    bool IsManual() const { return _isManual; }

    void AnimateExperience();
    game::BounceEffectController& BounceEffectController() const;
    engine::Task<> SettingsButtonClick();

    BOUND(HasNotification, AvatarIcon, Level, Experience, MaxExperience, Progress, SettingsButtonClick)
    RECORD_FROM(ViewModelBehaviour, PlayerViewModel, pulseAnimation, bounceAnimation, animationDuration,
                _playerLevelRootTransform, _playerLevelRootScale, _playerExperienceValueAnimSpeedCurve)

private:
    void OnStarted() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void OnAvatarChange();
    LevelStanding Shown() const { return {Level, Experience, MaxExperience}; }
    void Show(LevelStanding standing);
    engine::Tween Roll(int from, int to, float seconds);

    engine::Ref<RectPulseAnimation> pulseAnimation;
    engine::Ref<game::BounceEffectController> bounceAnimation;
    float animationDuration = 0.5f;
    engine::Ref<engine::Object> _playerLevelRootTransform;
    float _playerLevelRootScale = 1;
    engine::Curve _playerExperienceValueAnimSpeedCurve;

    IEventRouter* _events = nullptr;
    IAvatarsService* _avatars = nullptr;
    AvatarsDataProvider* _avatarsData = nullptr;
    PlayerExperienceService* _experience = nullptr;
    IUiManager* _windows = nullptr;
    bool _isManual = false;
    engine::Tween _playerExperienceValueUpdateTween;
    DisposableCollection _subscriptions;
};

}  // namespace game
