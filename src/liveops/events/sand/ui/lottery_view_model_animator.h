#pragma once

#include <functional>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class CanvasGroup;
class Object;
}  // namespace engine

namespace game {

class AudioService;
class LotteryBubbleViewModel;

// Turns the wheel, with the pointer that clicks from peg to peg. A tap meanwhile speeds it up.
class LotteryViewModelAnimator final : public ViewModelBehaviour {
public:
    engine::Property<bool> CanSpeedUp{this};

    engine::Event<> OnSpinStarted, OnSpinFinished;

    void Construct(AudioService& audio) { _audio = &audio; }
    void Init(float startAngle, int segments);
    bool CanSpin() const { return !_spin.IsActive(); }
    // Anticlockwise, in degrees; any number of turns.
    void AnimateSpin(float totalSpinAngle, std::function<void()> onCompleted);
    void SpeedUpButtonClick();

    BOUND(CanSpeedUp, SpeedUpButtonClick)
    RECORD_FROM(ViewModelBehaviour, LotteryViewModelAnimator, wheel, pointer, stage, bubble, spinCurve, speedUpLabel,
                speedUpFadeDuration, speedUpMultiplier)

private:
    void Turn(float angle);
    void SetSpeed(float speed);
    void ShowSpeedUp();
    void HideSpeedUp();

    engine::Ref<engine::Object> wheel, pointer;
    engine::Ref<engine::Animator> stage;
    engine::Ref<LotteryBubbleViewModel> bubble;
    engine::Curve spinCurve;  // the share of the way, over seconds
    engine::Ref<engine::CanvasGroup> speedUpLabel;
    float speedUpFadeDuration = 0.3f;
    float speedUpMultiplier = 3;

    AudioService* _audio = nullptr;
    float _degreesPerPeg = 30;
    int _lastPeg = 0;
    engine::Tween _spin, _labelFade;
};

}  // namespace game
