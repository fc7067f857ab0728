#include "engine/render/shown_level.h"

#include "engine/render/texture_pages.h"

namespace engine {

int ShownLevel(const Quad& quad) {
    // When this many pixels of a level fall on one of the screen, the next level is used.
    constexpr float kMostPixels = 1.8f;
    const auto& [a, b, c, d] = quad;
    // Uses the diagonals, since the last side of a triangle has no length.
    const Vector2 across{c.X - a.X, c.Y - a.Y}, up{d.X - b.X, d.Y - b.Y};
    const Vector2 u{static_cast<float>(c.U - a.U), static_cast<float>(d.U - b.U)};
    const Vector2 v{static_cast<float>(c.V - a.V), static_cast<float>(d.V - b.V)};
    // How far the position in the picture moves for each pixel of the screen, times the area between the diagonals.
    const Vector2 rightwards{u.X * up.Y - u.Y * across.Y, v.X * up.Y - v.Y * across.Y};
    const Vector2 upwards{u.Y * across.X - u.X * up.X, v.Y * across.X - v.X * up.X};
    const float moved = std::max(rightwards.SquaredLength(), upwards.SquaredLength());
    const float most = Vector2::Cross(across, up) * kTexelSteps * kMostPixels;
    int level = 0;
    for (float limit = most * most; level < kPageLevels - 1 && moved > limit; limit *= 4) ++level;
    return level;
}

}  // namespace engine
