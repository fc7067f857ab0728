#pragma once

#include <string>

#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/hud/experience/level_standing.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class BounceEffectController;
class IEventRouter;
class RectPulseAnimation;

// The player's level and experience on the loaded map level, for maps other than the main one.
class SpecialMapLevelPanelViewModel : public ViewModelBehaviour {
public:
    engine::Property<int> Level{this};
    engine::Property<int> CurrentExperience{this};
    engine::Property<int> MaxExperience{this};
    // How far the bar is filled. It moves smoothly between the numbers.
    engine::Property<float> RelativeProgress{this};
    float Progress() const { return Shown().Progress(); }
    // The text that a tap shows.
    engine::Property<std::string> Advice{this};

    void Construct(PlayerExperienceService& experience, IEventRouter& events);
    // Shows the real values and releases the panel. Every count takes the time that the panel's template says.
    void UpdateData(bool withAnimation);
    void SetManualAnimationState(bool isManual) { _isManual = isManual; }
    void ReleaseAnimation() { _isManual = false; }
    bool IsManual() const { return _isManual; }

    void PlayPulseAnimation();
    game::BounceEffectController& BounceEffectController() const;

    BOUND(Level, CurrentExperience, MaxExperience, RelativeProgress, Progress, Advice)
    RECORD_FROM(ViewModelBehaviour, SpecialMapLevelPanelViewModel, _pulseAnimation, _experienceValueAnimTime,
                _experienceValueAnimSpeedCurve, _bounceEffectController)

private:
    void OnStarted() override;
    void OnDestroyed() override { _subscriptions.Dispose(); }
    LevelStanding Shown() const { return {Level, CurrentExperience, MaxExperience}; }
    void Show(LevelStanding standing);
    // Animates the number and the bar together.
    engine::Tween Roll(int fromExperience, float fromProgress, LevelStanding to, float seconds);

    engine::Ref<RectPulseAnimation> _pulseAnimation;
    float _experienceValueAnimTime = 0.5f;
    engine::Curve _experienceValueAnimSpeedCurve;
    engine::Ref<game::BounceEffectController> _bounceEffectController;

    PlayerExperienceService* _experience = nullptr;
    IEventRouter* _events = nullptr;
    bool _isManual = false;
    engine::Tween _experienceValueUpdateTween;
    DisposableCollection _subscriptions;
};

}  // namespace game
