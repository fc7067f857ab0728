/*
 * Builds tweens by pairing a function that reads a value with one that writes it, and passes both
 * to Animate. OfObject does this for a getter and setter of Object, and OfMaterial for a named
 * material property. FromStart serves movements that need their starting state in every step.
 * Tweens of objects are bound to the object, while those of materials keep a MaterialRef in their
 * callbacks.
 */
#include "engine/motion/object_tweens.h"

#include <cmath>

namespace engine {
namespace {

// Plain references are safe here, since a tween isn't updated any more once the object that it is bound to is
// destroyed.
template <class T>
Tween OfObject(Object& object, T (Object::*get)() const, void (Object::*set)(T), T to, float seconds) {
    return Animate([&object, get] { return (object.*get)(); }, [&object, set](T now) { (object.*set)(now); }, to,
                   seconds)
        .BoundTo(object);
}

template <class T>
Tween OfMaterial(MaterialRef material, std::string property, std::optional<T> (Material::*get)(std::string_view) const,
                 void (Material::*set)(std::string_view, T), T to, float seconds) {
    // Both callbacks copy the reference and the name, so they don't depend on the caller's
    // variables. If the getter has no value, the movement starts from T{}, which is 0 for a float.
    return Animate([=] { return ((*material).*get)(property).value_or(T{}); },
                   [=](T now) { ((*material).*set)(property, now); }, to, seconds);
}

// Runs from 0 to 1. `begin` is called when the movement begins, and its result is passed to `show` in each step.
template <class Begin, class Show>
Tween FromStart(Object& object, float seconds, Begin begin, Show show) {
    // Shared by both callbacks: the first fills it when the movement begins, and the second reads
    // it in each step.
    auto start = std::make_shared<decltype(begin())>();
    auto first = [start, begin] {
        *start = begin();
        // The tween itself only animates the share that is done, so it starts from 0 whatever the
        // state is.
        return 0.0f;
    };
    return Animate(first, [start, show](float done) { show(*start, done); }, 1.0f, seconds).BoundTo(object);
}

}  // namespace

Tween MoveTo(Object& object, Vector3 position, float seconds) {
    return OfObject(object, &Object::Position, &Object::SetPosition, position, seconds);
}
Tween MoveLocalTo(Object& object, Vector3 position, float seconds) {
    return OfObject(object, &Object::LocalPosition, &Object::SetLocalPosition, position, seconds);
}
Tween ScaleTo(Object& object, Vector3 scale, float seconds) {
    return OfObject(object, &Object::LocalScale, &Object::SetLocalScale, scale, seconds);
}
Tween RotateTo(Object& object, float degrees, float seconds) {
    return OfObject(object, &Object::LocalRotation, &Object::SetLocalRotation, degrees, seconds);
}

Tween RotateBy(Object& object, float degrees, float seconds) {
    // The goal depends on the rotation when the movement begins, which isn't known yet here. From
    // 30 by 90 degrees, half way is 30 + 90 * 0.5 = 75.
    return FromStart(
        object, seconds, [&object] { return object.LocalRotation(); },
        [&object, degrees](float start, float done) { object.SetLocalRotation(start + degrees * done); });
}

Tween JumpTo(Object& object, Vector3 position, float height, float seconds, int jumps) {
    auto show = [&object, position, height, jumps](Vector3 start, float done) {
        // With two jumps, a quarter of the way gives arcs = 0.5 and inArc = 0.5, the top of the
        // first arc. The clamp keeps the object from jumping again when an ease such as OutBack
        // goes past the end.
        float arcs = Clamp01(done) * static_cast<float>(jumps), inArc = arcs - std::floor(arcs);
        // 4 * inArc * (1 - inArc) is 0 at both ends of an arc and 1 in its middle, so `height` is
        // the rise above the straight way.
        object.SetPosition(ValueBetween(start, position, done) + Vector3{0, 4 * height * inArc * (1 - inArc)});
    };
    // Replaces the default OutQuad. A caller can still set another ease on the result.
    return FromStart(object, seconds, [&object] { return object.Position(); }, show).Ease(Ease::Linear);
}

Tween MoveToOffset(Object& object, Object& target, Vector3 offset, float seconds) {
    // The distance is animated rather than the position, so the object follows a moving target:
    // with the target at {10, 0} and a distance of {1, 0} it is put at {11, 0}.
    auto read = [&object, followed = Ref(target)] {
        return followed ? object.Position() - followed->Position() : Vector3{};
    };
    auto show = [&object, followed = Ref(target)](Vector3 now) {
        if (followed) object.SetPosition(followed->Position() + now);
    };
    // Bound to the object alone. Once the target is gone, the steps change nothing and the tween
    // runs out its time.
    return Animate(std::move(read), std::move(show), offset, seconds).BoundTo(object);
}

// With no owner, KillTweensOf can't find this tween. Keep the handle or bind it to end it early.
Tween PropertyTo(MaterialRef material, std::string property, float value, float seconds) {
    return OfMaterial(material, property, &Material::GetFloat, &Material::SetFloat, value, seconds);
}
Tween PropertyTo(MaterialRef material, std::string property, Color value, float seconds) {
    return OfMaterial(material, property, &Material::GetColor, &Material::SetColor, value, seconds);
}
Tween PropertyTo(MaterialRef material, std::string property, Vector3 value, float seconds) {
    return OfMaterial(material, property, &Material::GetVector, &Material::SetVector, value, seconds);
}

}  // namespace engine
