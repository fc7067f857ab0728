/*
 * Small value types for positions, directions and grid cells, with arithmetic that works part by
 * part and can mostly run at compile time. The compound operators go through the plain ones, so
 * each rule stands in one place. The float vectors compare with a tolerance, while Vector2Int
 * compares exactly. A Vector2 turns into a Vector3 without a cast and comes back through XY, but a
 * Vector2Int must be converted explicitly.
 */
#pragma once

#include <cmath>

namespace engine {

// Two vectors are equal when their squared distance is below this.
inline constexpr float kSameVector = 1e-10f;

// Shorter vectors than this have no direction: their unit vector is zero.
inline constexpr float kShortestDirection = 1e-5f;

// Has no constructors, so {x, y} fills the members in order. The text form also relies on X and Y
// lying next to each other in this order.
struct Vector2 {
    float X = 0;
    float Y = 0;

    constexpr Vector2 operator+(Vector2 o) const { return {X + o.X, Y + o.Y}; }
    constexpr Vector2 operator-(Vector2 o) const { return {X - o.X, Y - o.Y}; }
    constexpr Vector2 operator-() const { return {-X, -Y}; }
    constexpr Vector2 operator*(float f) const { return {X * f, Y * f}; }
    constexpr Vector2 operator*(Vector2 o) const { return {X * o.X, Y * o.Y}; }
    // The divisor must not be zero. Unit checks its length before it divides.
    constexpr Vector2 operator/(float f) const { return {X / f, Y / f}; }
    constexpr Vector2& operator+=(Vector2 o) { return *this = *this + o; }
    constexpr Vector2& operator-=(Vector2 o) { return *this = *this - o; }
    constexpr Vector2& operator*=(float f) { return *this = *this * f; }
    // The limit applies to the square, so vectors closer than about 1e-5 are equal: {0, 0} and
    // {0.000005, 0} differ by 2.5e-11 squared. Equality therefore doesn't carry over a chain of
    // near vectors.
    constexpr bool operator==(Vector2 o) const { return (*this - o).SquaredLength() < kSameVector; }

    constexpr float SquaredLength() const { return X * X + Y * Y; }
    float Length() const { return std::sqrt(SquaredLength()); }
    // {3, 4} has length 5 and gives {0.6, 0.8}. Callers must expect a zero vector for a very short
    // input.
    Vector2 Unit() const {
        float length = Length();
        return length < kShortestDirection ? Vector2{} : *this / length;
    }
    static constexpr float Dot(Vector2 a, Vector2 b) { return a.X * b.X + a.Y * b.Y; }
    // The sign tells the side: {1, 0} and {0, 1} give 1, and swapped they give -1. Parallel
    // vectors give 0.
    static constexpr float Cross(Vector2 a, Vector2 b) { return a.X * b.Y - a.Y * b.X; }
    static float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
};

struct Vector3 {
    float X = 0;
    float Y = 0;
    float Z = 0;

    // Must be spelled out, because the other constructors suppress the implicit one.
    constexpr Vector3() = default;
    constexpr Vector3(float x, float y, float z = 0) : X(x), Y(y), Z(z) {}
    // A point of the board lies in the plane z = 0.
    constexpr Vector3(Vector2 v) : X(v.X), Y(v.Y) {}
    // Drops Z, so only a vector with Z = 0 survives the way to Vector2 and back.
    constexpr Vector2 XY() const { return {X, Y}; }

    constexpr Vector3 operator+(Vector3 o) const { return {X + o.X, Y + o.Y, Z + o.Z}; }
    constexpr Vector3 operator-(Vector3 o) const { return {X - o.X, Y - o.Y, Z - o.Z}; }
    constexpr Vector3 operator-() const { return {-X, -Y, -Z}; }
    constexpr Vector3 operator*(float f) const { return {X * f, Y * f, Z * f}; }
    constexpr Vector3 operator*(Vector3 o) const { return {X * o.X, Y * o.Y, Z * o.Z}; }
    constexpr Vector3 operator/(float f) const { return {X / f, Y / f, Z / f}; }
    constexpr Vector3& operator+=(Vector3 o) { return *this = *this + o; }
    constexpr Vector3& operator-=(Vector3 o) { return *this = *this - o; }
    constexpr Vector3& operator*=(float f) { return *this = *this * f; }
    constexpr bool operator==(Vector3 o) const { return (*this - o).SquaredLength() < kSameVector; }

    constexpr float SquaredLength() const { return X * X + Y * Y + Z * Z; }
    float Length() const { return std::sqrt(SquaredLength()); }
    Vector3 Unit() const {
        float length = Length();
        return length < kShortestDirection ? Vector3{} : *this / length;
    }
    static constexpr float Dot(Vector3 a, Vector3 b) { return a.X * b.X + a.Y * b.Y + a.Z * b.Z; }
    static float Distance(Vector3 a, Vector3 b) { return (a - b).Length(); }
};

inline constexpr Vector3 kOne3{1, 1, 1};

// A cell of a grid, or a whole number of pixels.
struct Vector2Int {
    int X = 0;
    int Y = 0;

    // Float holds whole numbers exactly only up to 2^24; larger ones may be rounded.
    constexpr explicit operator Vector2() const { return {static_cast<float>(X), static_cast<float>(Y)}; }
    constexpr Vector2Int operator+(Vector2Int o) const { return {X + o.X, Y + o.Y}; }
    constexpr Vector2Int operator-(Vector2Int o) const { return {X - o.X, Y - o.Y}; }
    constexpr bool operator==(const Vector2Int&) const = default;
};

}  // namespace engine
