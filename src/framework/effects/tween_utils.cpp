/*
 * Builds small movements and timers on the engine's tweens. Callbacks are moved into the tween,
 * since they run after the call has returned. The jump and the animator's switch-off capture their
 * target by reference and are therefore bound to it.
 */
#include "framework/effects/tween_utils.h"

#include "engine/math/interpolate.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/records/define.h"
#include "engine/scene/object.h"

DEFINE_RECORD(game::TweenProperties)

namespace game {

using namespace engine;

Tween DoJumpMove(Object& object, Vector3 targetPosition, float duration, float extraHeight, Curve heightCurve) {
    // The start is captured by value at the call, so the path stays the same even if something
    // else moves the object meanwhile.
    auto place = [&object, start = object.Position(), targetPosition, extraHeight,
                  curve = std::move(heightCurve)](float progress) {
        // The lift is added to the straight line: from y 0 to y 10 with an extraHeight of 4 and a
        // curve value of 1 at progress 0.5, y is 5 + 4 = 9.
        object.SetPosition(Lerp(start, targetPosition, progress) + Vector3(0, curve.At(progress) * extraHeight));
    };
    return Animate(0.0f, 1.0f, duration, std::move(place)).BoundTo(object);
}

Tween DOMoveInTargetLocalSpace(Object& object, Object& target, Vector3 targetLocalEndPosition, float duration) {
    return MoveToOffset(object, target, targetLocalEndPosition, duration);
}

Tween TweenInt(int currentValue, int newValue, float time, std::function<void(int)> callback) {
    return Animate(currentValue, newValue, time, std::move(callback));
}

Tween TweenFloat(float currentValue, float newValue, float time, std::function<void(float)> callback) {
    return Animate(currentValue, newValue, time, std::move(callback));
}

Tween TweenMaterial(MaterialRef material, std::string propertyName, float endValue, float time) {
    return PropertyTo(std::move(material), std::move(propertyName), endValue, time);
}

void Invoke(std::function<void()> action, float delay) { After(delay, std::move(action)); }

Tween SetTrigger(Animator& animator, ParameterName trigger, float resetTime, const Tween& activeTween) {
    // Without this, the switch-off from the previous call could disable the animator in the middle
    // of the new animation.
    activeTween.Kill();
    animator.SetEnabled(true);
    animator.SetTrigger(trigger);
    return After(resetTime, [&animator] { animator.SetEnabled(false); }).BoundTo(animator);
}

}  // namespace game
