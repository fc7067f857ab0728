#pragma once

#include <functional>

#include "engine/animation/animator.h"
#include "engine/graphics/material_ref.h"
#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/records/describe.h"

// More movements: engine/motion/object_tweens.h.
namespace game {

// The authored timing of a tween.
struct TweenProperties {
    float Delay = 0;
    float Duration = 0;
    engine::Ease Ease = engine::Ease::OutQuad;

    RECORD(TweenProperties, Delay, Duration, Ease)
};

// From where the object stands now to a place in the world, lifted by the curve times the height. An ease that
// overshoots goes on along the curve, but never past the target.
engine::Tween DoJumpMove(engine::Object& object, engine::Vector3 targetPosition, float duration, float extraHeight,
                         engine::Curve heightCurve);

// Closes in on an offset from a target that may move meanwhile.
engine::Tween DOMoveInTargetLocalSpace(engine::Object& object, engine::Object& target,
                                       engine::Vector3 targetLocalEndPosition, float duration);

// Each step goes to the callback.
engine::Tween TweenInt(int currentValue, int newValue, float time, std::function<void(int)> callback);
engine::Tween TweenFloat(float currentValue, float newValue, float time, std::function<void(float)> callback);
engine::Tween TweenMaterial(engine::MaterialRef material, std::string propertyName, float endValue, float time);

// After the delay, on the tweens' clock. Nothing can call it off, so the action must own what it uses.
void Invoke(std::function<void()> action, float delay);

// Lets the animator run for one animation: switches it on, sets the trigger, and switches it off after the time. Keep
// the answer and hand it in next time, so that a new trigger puts that off.
engine::Tween SetTrigger(engine::Animator& animator, engine::ParameterName trigger, float resetTime,
                         const engine::Tween& activeTween = {});

}  // namespace game
