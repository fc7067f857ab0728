/*
 * Pulses an object once as a reusable tween, and lets a component repeat that with its own
 * settings.
 */
#include "ui/effects/rect_pulse_animation.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::RectPulseAnimation)

namespace game {

using namespace engine;

Tween PulseOnce(Object& object, float scale, float seconds, const Curve& curve) {
    return Sequence().Append(ScaleTo(object, scale, seconds / 2)).Append(ScaleTo(object, 1, seconds / 2)).Ease(curve);
}

void RectPulseAnimation::Play() {
    if (!rect) return;
    // Without this, a second Play would leave two tweens changing one scale.
    _animationTween.Kill();
    _animationTween =
        PulseOnce(*rect, targetScale, animationDuration, animationCurve).Repeat(animationLoopCount).BoundTo(*this);
}

}  // namespace game
