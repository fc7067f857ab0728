#pragma once

#include <functional>

#include "engine/animation/animator.h"
#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class BounceEffectController;
struct VisualSystemSettings;

// The energy panel's movements and the colour of its number.
class EnergyPanelAnimator : public ViewModelBehaviour {
public:
    engine::Property<std::string> CurrentEnergyColor{this};  // "#RRGGBB"

    void Construct(const VisualSystemSettings& settings) { _settings = &settings; }
    // Counts from the first number to the second, while the icon grows.
    void UpdateEnergyValue(int currentEnergyValue, int newEnergyValue, std::function<void(int)> setEnergy);
    void StopCounting();
    void UpdateEnergyColor(int currentEnergyValue, int maxEnergy);

    // Three moments: free energy begins, it is running, it is over.
    void PlayFreeEnergyAnim() { _animator->SetTrigger("Play"); }
    void PlayIdleAnim() { _animator->SetTrigger("Idle"); }
    void ResetAnim() { _animator->SetTrigger("Reset"); }
    game::BounceEffectController& BounceEffectController() const;

    BOUND(CurrentEnergyColor)
    RECORD_FROM(ViewModelBehaviour, EnergyPanelAnimator, _energyIconTransform, _energyIconScale, _energyValueAnimTime,
                _energyValueAnimSpeedCurve, _bounceEffectController, _animator)

private:
    engine::Ref<engine::Object> _energyIconTransform;
    float _energyIconScale = 1;
    float _energyValueAnimTime = 0.5f;
    engine::Curve _energyValueAnimSpeedCurve;
    engine::Ref<game::BounceEffectController> _bounceEffectController;
    engine::Ref<engine::Animator> _animator;

    const VisualSystemSettings* _settings = nullptr;
    engine::Tween _energyValueUpdateTween;
};

}  // namespace game
