#pragma once

#include <string>

#include "engine/graphics/material_ref.h"
#include "engine/motion/tween.h"
#include "engine/scene/object.h"

// Tweens of objects and components, from their value when the movement begins. Each tween is bound to what it moves: it
// ends without callbacks when that is destroyed, and KillTweensOf finds it.
namespace engine {

Tween MoveTo(Object& object, Vector3 position, float seconds);
Tween MoveLocalTo(Object& object, Vector3 position, float seconds);
Tween ScaleTo(Object& object, Vector3 scale, float seconds);
inline Tween ScaleTo(Object& object, float scale, float seconds) { return ScaleTo(object, kOne3 * scale, seconds); }
// Rotates to a local rotation, with all turns: 720 from 0 is two turns.
Tween RotateTo(Object& object, float degrees, float seconds);
Tween RotateBy(Object& object, float degrees, float seconds);
// Jumps in arcs above the straight way. The ease applies to the way, and the arcs follow it.
Tween JumpTo(Object& object, Vector3 position, float height, float seconds, int jumps = 1);
// Moves to an offset from a target, which may move meanwhile. Stops when the target is destroyed.
Tween MoveToOffset(Object& object, Object& target, Vector3 offset, float seconds);

// For every component with a public Tint.
template <class T>
Tween TintTo(T& component, Color tint, float seconds) {
    return Animate([&component] { return component.Tint; }, [&component](Color now) { component.Tint = now; }, tint,
                   seconds)
        .BoundTo(component);
}

// For every component with a public Alpha or Tint.
template <class T>
Tween FadeTo(T& component, float alpha, float seconds) {
    float* value;
    if constexpr (requires { component.Alpha = alpha; }) {
        value = &component.Alpha;
    } else {
        value = &component.Tint.A;
    }
    return Animate([value] { return *value; }, [value](float now) { *value = now; }, alpha, seconds).BoundTo(component);
}

// Changes a property of a material for all who share it. The tween isn't bound to anything.
Tween PropertyTo(MaterialRef material, std::string property, float value, float seconds);
Tween PropertyTo(MaterialRef material, std::string property, Color value, float seconds);
Tween PropertyTo(MaterialRef material, std::string property, Vector3 value, float seconds);

}  // namespace engine
