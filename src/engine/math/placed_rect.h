#pragma once

#include <algorithm>

#include "engine/math/affine.h"
#include "engine/math/rect.h"

namespace engine {

// The upright rectangle around one that has been placed.
inline Rect BoundsOf(const Affine& placement, const Rect& area) {
    Vector2 across = placement.XAxis * area.Width, up = placement.YAxis * area.Height;
    Vector2 half = Vector2{std::abs(across.X) + std::abs(up.X), std::abs(across.Y) + std::abs(up.Y)} / 2;
    Vector2 center = placement.Point(area.Center());
    return Rect::FromCorners(center - half, center + half);
}

// Whether a placed rectangle covers a point. A flattened one covers none.
inline bool Covers(const Affine& placement, const Rect& area, Vector2 point) {
    return placement.Determinant() != 0 && area.Contains(placement.Inverse().Point(point));
}

}  // namespace engine
