#include "liveops/events/tour/ui/pelko_show_animators.h"

#include "engine/animation/animator.h"
#include "engine/motion/ease.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/layout/frame.h"
#include "services/audio/audio_service.h"

DEFINE_COMPONENT(game::PelkoShowBikeAnimator)
DEFINE_COMPONENT(game::PelkoShowFuelAnimator)
DEFINE_COMPONENT(game::PelkoShowMapAnimator)

namespace game {

using namespace engine;

namespace {

Tween SlideTo(Object& object, Vector2 offset, float seconds) {
    Frame& frame = Frame::Of(object);
    auto place = [&frame](Vector2 now) { frame.SetAnchoredPosition(now); };
    return Animate(frame.AnchoredPosition(), offset, seconds, place).Ease(Ease::InOutQuad).BoundTo(frame);
}

}  // namespace

void PelkoShowBikeAnimator::InitBike(Vector2 place) { Frame::Of(Owner()).SetAnchoredPosition(place); }

void PelkoShowBikeAnimator::AnimateBikeIdle(bool hasFuel) {
    if (!_jump.IsActive()) animator->SetTrigger(hasFuel ? "bicycle_idle" : "bicycle_idle_default");
}

void PelkoShowBikeAnimator::AnimateBikeJump(Vector2 target, std::function<void()> onComplete) {
    _audio->PlayPelkoShowEnergyMinus();
    _audio->PlayPelkoShowBikeMove();
    animator->SetTrigger("bicycle_jump");
    facing->SetLocalScale({target.X < Frame::Of(Owner()).AnchoredPosition().X ? -1.f : 1.f, 1, 1});
    _jump = SlideTo(Owner(), target, jumpDuration).OnComplete([this, onComplete] {
        _jump = {};
        onComplete();
    });
}

void PelkoShowFuelAnimator::PlayFuelFill() { gauge->Play("fill"); }
void PelkoShowFuelAnimator::PlayFuelIdle() { gauge->Play("idle"); }
void PelkoShowFuelAnimator::AnimateFuelIcon() { smallIcon->Play("Hop"); }

void PelkoShowFuelAnimator::AnimateFireIcon(int previous, int current) {
    if (current == previous) return fireIcon->Play(current > 0 ? "IdleFuel" : "IdleZeroFuel");
    if (current < previous) return fireIcon->Play(current > 0 ? "MinusFuel" : "OutOfFuel");
    fireIcon->Play(previous > 0 ? "PlusFuel" : "PlusFromZeroFuel");
}

void PelkoShowMapAnimator::AnimateMapMove(float offset, bool immediately, std::function<void()> onComplete) {
    if (immediately) {
        Frame::Of(Owner()).SetAnchoredPosition({offset, 0});
    } else {
        SlideTo(Owner(), {offset, 0}, moveDuration);
    }
    if (onComplete) After((immediately ? 0 : moveDuration) + bikeMoveDelay, std::move(onComplete)).BoundTo(*this);
}

}  // namespace game
