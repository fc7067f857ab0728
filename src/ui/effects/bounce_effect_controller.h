#pragma once

#include "engine/events/event.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace game {

// Lets an object swell and shrink, as a counter does while coins drop into it.
class BounceEffectController : public engine::Component {
public:
    engine::Event<> BounceStarted, BounceStepped, BounceFinished;

    // As many pulses as fit into the time; minCount when none does.
    void PlayTime(float duration, int minCount);
    // -1 is without end.
    void PlayLoops(int loopCount);

    RECORD_FROM(engine::Component, BounceEffectController, targetTransform, bounceInDuration, bounceOutDuration, inEase,
                outEase, targetScale)

private:
    engine::Ref<engine::Object> targetTransform;
    float bounceInDuration = 0.1f;
    float bounceOutDuration = 0.1f;
    engine::Ease inEase = engine::Ease::OutBack;
    engine::Ease outEase = engine::Ease::OutBack;
    float targetScale = 1;
    engine::Tween _bounceTween;
};

}  // namespace game
