#pragma once

#include <string>

#include "engine/graphics/material_ref.h"
#include "engine/motion/tween.h"
#include "engine/scene/object.h"

// Tweens of objects and components, from the value that they have when the movement begins. Each is bound to what it
// moves: it ends silently with it, and KillTweensOf finds it.
namespace engine {

Tween MoveTo(Object& object, Vector3 position, float seconds);
Tween MoveLocalTo(Object& object, Vector3 position, float seconds);
Tween ScaleTo(Object& object, Vector3 scale, float seconds);
inline Tween ScaleTo(Object& object, float scale, float seconds) { return ScaleTo(object, kOne3 * scale, seconds); }
// To a local rotation, the whole way: 720 from 0 is two turns.
Tween RotateTo(Object& object, float degrees, float seconds);
Tween RotateBy(Object& object, float degrees, float seconds);
// In arcs of a height above the straight way. The ease spreads the way; the arcs follow it.
Tween JumpTo(Object& object, Vector3 position, float height, float seconds, int jumps = 1);
// Closes in on an offset from a target that may move meanwhile. Stays where it is once the target is gone.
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

// A property of a material, for all who share it. These are bound to nothing.
Tween PropertyTo(MaterialRef material, std::string property, float value, float seconds);
Tween PropertyTo(MaterialRef material, std::string property, Color value, float seconds);
Tween PropertyTo(MaterialRef material, std::string property, Vector3 value, float seconds);

}  // namespace engine
