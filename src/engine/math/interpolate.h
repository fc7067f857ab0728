#pragma once

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/math/vector.h"

// Interpolation between two values. Unless it is said otherwise, of floats, vectors and colours.
namespace engine {

constexpr float Clamp01(float f) { return std::clamp(f, 0.0f, 1.0f); }

// The value at a fraction of the way. Fractions outside of 0 to 1 give values beyond the ends.
template <class T>
constexpr T LerpUnclamped(const T& from, const T& to, float fraction) {
    return from + (to - from) * fraction;
}
// The same, but never beyond the ends.
template <class T>
constexpr T Lerp(const T& from, const T& to, float fraction) {
    return LerpUnclamped(from, to, Clamp01(fraction));
}

// The fraction of the way at which a value is, also outside of 0 to 1. For a point, that of the nearest point on the
// line. 0 when both ends are the same.
constexpr float InverseLerp(float from, float to, float value) { return from == to ? 0 : (value - from) / (to - from); }
template <class Vector>
constexpr float InverseLerp(const Vector& from, const Vector& to, const Vector& value) {
    float length = (to - from).SquaredLength();
    return length == 0 ? 0 : Vector::Dot(value - from, to - from) / length;
}

// One step toward the target, of at most the given length and never past it.
constexpr float MoveTowards(float from, float to, float step) {
    float way = to - from;
    if ((way < 0 ? -way : way) <= step) return to;
    return from + (way < 0 ? -step : step);
}
template <class Vector>
Vector MoveTowards(const Vector& from, const Vector& to, float step) {
    float length = (to - from).Length();
    return length <= step || length == 0 ? to : from + (to - from) * (step / length);
}

// Slow at both ends.
constexpr float SmoothStep(float fraction) {
    float f = Clamp01(fraction);
    return f * f * (3 - 2 * f);
}

namespace detail {
inline float LengthOf(float f) { return std::abs(f); }
template <class Vector>
float LengthOf(const Vector& v) {
    return v.Length();
}
inline float Product(float a, float b) { return a * b; }
template <class Vector>
float Product(const Vector& a, const Vector& b) {
    return Vector::Dot(a, b);
}
}  // namespace detail

// Follows a target like a damped spring, in about `time` seconds and without passing it. The caller keeps the velocity
// between the steps.
template <class T>
T SmoothDamp(const T& from, const T& to, T& velocity, float time, float delta,
             float topSpeed = std::numeric_limits<float>::infinity()) {
    if (delta <= 0) return from;
    time = std::max(time, 1e-4f);
    T way = from - to;
    float length = detail::LengthOf(way);
    if (length > topSpeed * time) way = way * (topSpeed * time / length);
    T aim = from - way;

    float stiffness = 2 / time;
    float decay = std::exp(-stiffness * delta);
    T push = (velocity + way * stiffness) * delta;
    T next = aim + (way + push) * decay;
    velocity = (velocity - push * stiffness) * decay;
    if (detail::Product(to - from, next - to) > 0) {
        velocity = T{};
        return to;
    }
    return next;
}

// Rotates from one vector to the other in the shorter direction, while the length changes linearly.
template <class Vector>
Vector Slerp(const Vector& from, const Vector& to, float fraction) {
    fraction = Clamp01(fraction);
    float fromLength = from.Length(), toLength = to.Length();
    if (fromLength < kShortestDirection || toLength < kShortestDirection) return Lerp(from, to, fraction);
    Vector a = from / fromLength, b = to / toLength;
    float length = fromLength + (toLength - fromLength) * fraction;
    float cosine = std::clamp(Vector::Dot(a, b), -1.0f, 1.0f);
    if (cosine > 0.9999995f) return Lerp(a, b, fraction) * length;
    // For opposite vectors both directions are equally short. Then it goes over the left side.
    Vector side = b - a * cosine;
    if (side.Length() < 1e-4f)
        side = Vector(Vector2{-a.X, -a.Y}.Unit() == Vector2{} ? Vector2{1, 0} : Vector2{-a.Y, a.X});
    float angle = std::acos(cosine) * fraction;
    return (a * std::cos(angle) + side.Unit() * std::sin(angle)) * length;
}

}  // namespace engine
