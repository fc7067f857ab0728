#pragma once

#include <functional>

#include "engine/animation/animator.h"
#include "engine/graphics/material_ref.h"
#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/records/describe.h"

// See engine/motion/object_tweens.h for more movements.
namespace game {

// The authored timing of a tween.
struct TweenProperties {
    float Delay = 0;
    float Duration = 0;
    engine::Ease Ease = engine::Ease::OutQuad;

    RECORD(TweenProperties, Delay, Duration, Ease)
};

// Moves the object from where it is to a point in the world, lifted by the curve times the height. With an ease that
// overshoots, the height follows the curve further, but the object never passes the target.
engine::Tween DoJumpMove(engine::Object& object, engine::Vector3 targetPosition, float duration, float extraHeight,
                         engine::Curve heightCurve);

// Moves the object to an offset from a target, which may move meanwhile.
engine::Tween DOMoveInTargetLocalSpace(engine::Object& object, engine::Object& target,
                                       engine::Vector3 targetLocalEndPosition, float duration);

// Calls the callback with every new value.
engine::Tween TweenInt(int currentValue, int newValue, float time, std::function<void(int)> callback);
engine::Tween TweenFloat(float currentValue, float newValue, float time, std::function<void(float)> callback);
engine::Tween TweenMaterial(engine::MaterialRef material, std::string propertyName, float endValue, float time);

// Runs the action after the delay, in the time of the tweens. It can't be cancelled, so the action must own everything
// that it uses.
void Invoke(std::function<void()> action, float delay);

// Switches the animator on for one animation: sets the trigger, and switches the animator off after the time. Keep the
// returned tween and pass it the next time, so that a new trigger starts the time again.
engine::Tween SetTrigger(engine::Animator& animator, engine::ParameterName trigger, float resetTime,
                         const engine::Tween& activeTween = {});

}  // namespace game
