/*
 * Turns the wheel along a curve, tilts the pointer as pegs pass, and lets the player speed up a
 * running spin. Init sets the segment size that Turn divides by, so it comes before AnimateSpin.
 * The spin tween calls Turn for each step, and SetSpeed keeps the tween, the stage and the bubble
 * at one pace.
 */
#include "liveops/events/sand/ui/lottery_view_model_animator.h"

#include <cmath>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas_group.h"
#include "liveops/events/sand/ui/lottery_bubble_view_model.h"
#include "services/audio/audio_service.h"

DEFINE_COMPONENT(game::LotteryViewModelAnimator)

namespace game {

using namespace engine;

namespace {
constexpr float kPointerLift = 26;    // degrees, just before a peg lets it go
constexpr float kPegTouches = 0.45f;  // of the way from one peg to the next
}  // namespace

// Needs at least one segment. Twelve give 30 degrees per peg. The old spin is killed first, or it
// would go on turning the wheel away from startAngle.
void LotteryViewModelAnimator::Init(float startAngle, int segments) {
    _spin.Kill();
    _degreesPerPeg = 360.0f / static_cast<float>(segments);
    wheel->SetLocalRotation(startAngle);
    pointer->SetLocalRotation(0);
    CanSpeedUp = false;
    SetSpeed(1);
}

void LotteryViewModelAnimator::AnimateSpin(float totalSpinAngle, std::function<void()> onCompleted) {
    OnSpinStarted();
    ShowSpeedUp();
    const float start = wheel->LocalRotation(), seconds = spinCurve.Length();
    // The tween runs evenly through the seconds of spinCurve, and the curve alone does the easing.
    // Starting at 30 with 720 to go, a curve value of 0.5 puts the wheel at 390.
    _spin = Animate(0.0f, seconds, seconds,
                    [this, start, totalSpinAngle](float time) { Turn(start + totalSpinAngle * spinCurve.At(time)); })
                .Ease(Ease::Linear)
                .OnComplete([this, onCompleted] {
                    HideSpeedUp();
                    SetSpeed(1);
                    OnSpinFinished();
                    onCompleted();
                })
                .BoundTo(*this);
}

// A peg stands at each edge of a segment. It lifts the pointer, and lets it fall back with a click.
void LotteryViewModelAnimator::Turn(float angle) {
    wheel->SetLocalRotation(angle);
    // The 0.5 puts angle 0 midway between two pegs. With 30 degrees per peg, angle 21 gives pegs
    // -0.2; floor makes that -1, so past is 0.8 and the lift 26 * 0.25 / 0.45, about 14 degrees.
    const float pegs = 0.5f - angle / _degreesPerPeg, past = pegs - std::floor(pegs);
    pointer->SetLocalRotation(kPointerLift * std::max(0.0f, past - 1 + kPegTouches) / kPegTouches);
    const int peg = static_cast<int>(std::floor(pegs));
    // However many pegs went by since the last call, one tick is played.
    if (std::exchange(_lastPeg, peg) != peg) _audio->Play("Lottery_tick");
}

void LotteryViewModelAnimator::SpeedUpButtonClick() {
    if (!*CanSpeedUp) return;
    SetSpeed(speedUpMultiplier);
    HideSpeedUp();
}

void LotteryViewModelAnimator::SetSpeed(float speed) {
    if (_spin.IsActive()) _spin.TimeScale(speed);
    stage->SetSpeed(speed);
    bubble->SetSpeed(speed);
}

void LotteryViewModelAnimator::ShowSpeedUp() {
    CanSpeedUp = true;
    // The fade-out of the spin before may still be running, and its end would switch CanSpeedUp
    // off again.
    _labelFade.Kill();
    speedUpLabel->Alpha = 0;
    _labelFade = FadeTo(*speedUpLabel, 1, speedUpFadeDuration).BackAndForth();
}

void LotteryViewModelAnimator::HideSpeedUp() {
    // After a tap the end of the spin comes here a second time, and finds nothing to hide if the
    // label has already gone.
    if (!*CanSpeedUp) return;
    _labelFade.Kill();
    speedUpLabel->Alpha = 1;
    _labelFade = FadeTo(*speedUpLabel, 0, speedUpFadeDuration).OnComplete([this] { CanSpeedUp = false; });
}

}  // namespace game
