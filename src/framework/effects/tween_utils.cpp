#include "framework/effects/tween_utils.h"

#include "engine/math/interpolate.h"
#include "engine/motion/sequence.h"
#include "engine/records/define.h"
#include "engine/scene/object.h"

DEFINE_RECORD(game::TweenProperties)

namespace game {

using namespace engine;

Tween DoJumpMove(Object& object, Vector3 targetPosition, float duration, float extraHeight, Curve heightCurve) {
    auto place = [&object, start = object.Position(), targetPosition, extraHeight,
                  curve = std::move(heightCurve)](float progress) {
        object.SetPosition(Lerp(start, targetPosition, progress) + Vector3(0, curve.At(progress) * extraHeight));
    };
    return Animate(0.0f, 1.0f, duration, std::move(place)).BoundTo(object);
}

Tween SetTrigger(Animator& animator, ParameterName trigger, float resetTime, const Tween& activeTween) {
    activeTween.Kill();
    animator.SetEnabled(true);
    animator.SetTrigger(trigger);
    return After(resetTime, [&animator] { animator.SetEnabled(false); }).BoundTo(animator);
}

}  // namespace game
