#pragma once

#include <functional>

#include "engine/animation/animator.h"
#include "engine/math/curve.h"
#include "engine/motion/tween.h"
#include "engine/records/describe.h"

// Numbers move with engine::Animate, objects and materials with engine/motion/object_tweens.h; engine::After calls
// later.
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

// Lets the animator run for one animation: switches it on, sets the trigger, and switches it off after the time. Keep
// the answer and hand it in next time, so that a new trigger puts that off.
engine::Tween SetTrigger(engine::Animator& animator, engine::ParameterName trigger, float resetTime,
                         const engine::Tween& activeTween = {});

}  // namespace game
