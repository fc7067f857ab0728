#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "engine/math/rect.h"

namespace engine {

// The edges of a nine-slice picture that keep their size when it is stretched, in pixels.
struct Borders {
    float Left = 0;
    float Bottom = 0;
    float Right = 0;
    float Top = 0;
    constexpr bool Any() const { return Left > 0 || Bottom > 0 || Right > 0 || Top > 0; }
};

// The measures of a picture; its pixels are loaded when it is drawn. Sprites live as long as their library: keep the
// pointer.
struct Sprite {
    std::string Name;
    // The whole picture as drawn by the artist. All pixels below count from its lower left corner.
    Vector2Int TextureSize;
    // The part that isn't transparent; only this is drawn.
    Rect Rectangle;
    Vector2 Pivot;
    float PixelsPerUnit = 100;
    Borders Border;

    // Where Rectangle's upper left corner lies, counted from the upper left of its sheet.
    uint16_t Sheet = 0;
    int SheetX = 0;
    int SheetY = 0;

    // Width and height of the empty triangles in Rectangle's corners, against the clock from the lower left one.
    std::array<Vector2, 4> EmptyCorners;

    // From 0 to 1 across the whole picture.
    Vector2 RelativePivot() const {
        return {Pivot.X / static_cast<float>(TextureSize.X), Pivot.Y / static_cast<float>(TextureSize.Y)};
    }
    Vector2 SizeInUnits() const { return Vector2(TextureSize) / PixelsPerUnit; }
};

}  // namespace engine
