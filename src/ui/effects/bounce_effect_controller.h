#pragma once

#include "engine/events/event.h"
#include "engine/motion/tween.h"
#include "engine/scene/object.h"

namespace game {

// Makes an object grow and shrink, as a counter does while coins fly to it.
class BounceEffectController : public engine::Component {
public:
    engine::Event<> BounceStarted, BounceStepped, BounceFinished;

    // As many pulses as fit into the time, but at least minCount.
    void PlayTime(float duration, int minCount);
    // With -1 it never ends.
    void PlayLoops(int loopCount) { CreateEffect(loopCount, 0); }
    void PlayOnce() { PlayOneContinuous(0); }
    // One pulse that pauses at its largest size.
    void PlayOneContinuous(float pauseDuration);
    // Pulses until Stop.
    void Activate() { PlayLoops(-1); }
    void Stop();
    void SetTarget(engine::Object& newTarget) { targetTransform = newTarget; }

    RECORD_FROM(engine::Component, BounceEffectController, targetTransform, bounceInDuration, bounceOutDuration, inEase,
                outEase, targetScale)

private:
    void CreateEffect(int loopCount, float pauseDuration);

    engine::Ref<engine::Object> targetTransform;
    float bounceInDuration = 0.1f;
    float bounceOutDuration = 0.1f;
    engine::Ease inEase = engine::Ease::OutBack;
    engine::Ease outEase = engine::Ease::OutBack;
    float targetScale = 1;
    engine::Tween _bounceTween;
};

}  // namespace game
