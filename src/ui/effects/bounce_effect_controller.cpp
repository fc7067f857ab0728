/*
 * Pulses an object's scale with a single tween and raises events when a run starts, at each pulse
 * and when it ends. The public calls lead to CreateEffect, which replaces the running tween.
 */
#include "ui/effects/bounce_effect_controller.h"

#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BounceEffectController)

namespace game {

using namespace engine;

void BounceEffectController::PlayTime(float duration, int minCount) {
    // Only whole pulses count: 0.5 s at 0.1 s each way is 2.5, cut to 2.
    int count = static_cast<int>(duration / (bounceInDuration + bounceOutDuration));
    PlayLoops(count <= 0 ? minCount : count);
}

void BounceEffectController::PlayOneContinuous(float pauseDuration) {
    _bounceTween.Complete();
    CreateEffect(1, pauseDuration);
}

void BounceEffectController::Stop() {
    _bounceTween.Complete();
    if (targetTransform) targetTransform->SetLocalScale(kOne3);
    // An endless run has no completion handler, so the event is raised here.
    BounceFinished();
}

void BounceEffectController::CreateEffect(int loopCount, float pauseDuration) {
    if (!targetTransform || loopCount == 0) return;
    BounceStarted();
    // Two tweens must not drive the same scale.
    _bounceTween.Kill();
    _bounceTween = Sequence()
                       .Call([this] { BounceStepped(); })
                       .Append(ScaleTo(*targetTransform, targetScale, bounceInDuration).Ease(inEase))
                       .Wait(pauseDuration)
                       .Append(ScaleTo(*targetTransform, 1, bounceOutDuration).Ease(outEase))
                       .Repeat(loopCount)
                       .BoundTo(*this);
    if (loopCount > 0) _bounceTween.OnComplete([this] { BounceFinished(); });
}

}  // namespace game
