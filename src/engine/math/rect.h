/*
 * Describes a rectangle by corner and size and derives edges, centre and overlaps from these. The
 * left and bottom edges belong to it, the right and top ones don't, so neighbours that share an
 * edge have no point in common.
 */
#pragma once

#include "engine/math/vector.h"

namespace engine {

// An upright rectangle by its lower left corner and size.
struct Rect {
    float X = 0;
    float Y = 0;
    float Width = 0;
    float Height = 0;

    constexpr float Left() const { return X; }
    constexpr float Bottom() const { return Y; }
    constexpr float Right() const { return X + Width; }
    constexpr float Top() const { return Y + Height; }
    constexpr Vector2 Position() const { return {X, Y}; }
    constexpr Vector2 Size() const { return {Width, Height}; }
    constexpr Vector2 Center() const { return {X + Width / 2, Y + Height / 2}; }
    constexpr bool Empty() const { return Width <= 0 || Height <= 0; }
    constexpr bool Contains(Vector2 p) const { return p.X >= X && p.X < Right() && p.Y >= Y && p.Y < Top(); }
    // Touching edges don't count, but a rectangle without width strictly inside the other does.
    constexpr bool Overlaps(const Rect& o) const {
        return X < o.Right() && o.X < Right() && Y < o.Top() && o.Y < Top();
    }
    // The part that is in both; empty if there is none.
    constexpr Rect Intersection(const Rect& o) const {
        // Spans from 0 to 4 and from 3 to 6 share 3 to 4, a width of 1. Without a common part the
        // size is set to 0 rather than negative.
        float left = X > o.X ? X : o.X, right = Right() < o.Right() ? Right() : o.Right();
        float bottom = Y > o.Y ? Y : o.Y, top = Top() < o.Top() ? Top() : o.Top();
        return {left, bottom, right > left ? right - left : 0, top > bottom ? top - bottom : 0};
    }
    constexpr bool operator==(const Rect& o) const { return Position() == o.Position() && Size() == o.Size(); }

    // The corners aren't sorted: swapped ones give a negative size, which counts as empty.
    static constexpr Rect FromCorners(Vector2 lowerLeft, Vector2 upperRight) {
        return {lowerLeft.X, lowerLeft.Y, upperRight.X - lowerLeft.X, upperRight.Y - lowerLeft.Y};
    }
};

}  // namespace engine
