#pragma once

#include "engine/math/curve.h"
#include "engine/motion/sequence.h"
#include "engine/scene/component.h"

namespace game {

// Scales to "scale" and back to 1, each in half the time. The curve covers both halves.
engine::Tween PulseOnce(engine::Object& object, float scale, float seconds, const engine::Curve& curve);

// Lets a part of the UI pulse, to catch the player's eye.
class RectPulseAnimation : public engine::Component {
public:
    void Play();

    RECORD_FROM(engine::Component, RectPulseAnimation, rect, targetScale, animationDuration, animationCurve,
                animationLoopCount)

private:
    engine::Ref<engine::Object> rect;
    float targetScale = 1;
    float animationDuration = 1;  // of one pulse
    engine::Curve animationCurve = *engine::Curve::Parse("linear 0:0 1:1");
    int animationLoopCount = 1;
    engine::Tween _animationTween;
};

}  // namespace game
