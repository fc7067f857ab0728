#pragma once

#include <cmath>
#include <numbers>

#include "engine/math/rect.h"

namespace engine {

// A transformation of the plane: the axes and the origin of one space, given in another one.
struct Affine {
    Vector2 XAxis{1, 0};
    Vector2 YAxis{0, 1};
    Vector2 Origin{};

    // Rotates counterclockwise, after scaling.
    static Affine Placed(Vector2 position, float degrees = 0, Vector2 scale = {1, 1}) {
        if (degrees == 0) return {{scale.X, 0}, {0, scale.Y}, position};
        float angle = degrees * std::numbers::pi_v<float> / 180;
        float cosine = std::cos(angle), sine = std::sin(angle);
        return {{cosine * scale.X, sine * scale.X}, {-sine * scale.Y, cosine * scale.Y}, position};
    }

    constexpr Vector2 Direction(Vector2 v) const { return XAxis * v.X + YAxis * v.Y; }
    constexpr Vector2 Point(Vector2 p) const { return Direction(p) + Origin; }
    // The smallest upright rectangle around the transformed one.
    Rect Around(const Rect& area) const {
        Vector2 half = Vector2{std::abs(XAxis.X), std::abs(XAxis.Y)} * (area.Width / 2) +
                       Vector2{std::abs(YAxis.X), std::abs(YAxis.Y)} * (area.Height / 2);
        return Rect::FromCorners(Point(area.Center()) - half, Point(area.Center()) + half);
    }
    // Applies `inner` first, then this.
    constexpr Affine operator*(const Affine& inner) const {
        return {Direction(inner.XAxis), Direction(inner.YAxis), Point(inner.Origin)};
    }
    constexpr float Determinant() const { return Vector2::Cross(XAxis, YAxis); }
    // A transformation that flattens the plane has no inverse: the result then maps every point to the origin.
    constexpr Affine Inverse() const {
        float determinant = Determinant();
        if (determinant == 0) return {{}, {}, {}};
        Vector2 x = Vector2{YAxis.Y, -XAxis.Y} / determinant;
        Vector2 y = Vector2{-YAxis.X, XAxis.X} / determinant;
        return {x, y, -(x * Origin.X + y * Origin.Y)};
    }
    // The factor by which lengths grow, on average over all directions.
    float MeanScale() const { return std::sqrt(std::abs(Determinant())); }
};

}  // namespace engine
