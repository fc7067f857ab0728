#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "engine/math/rect.h"

namespace engine {

// The borders of a nine-slice picture in pixels. They keep their size when it is stretched.
struct Borders {
    float Left = 0;
    float Bottom = 0;
    float Right = 0;
    float Top = 0;
    constexpr bool Any() const { return Left > 0 || Bottom > 0 || Right > 0 || Top > 0; }
};

// The sizes of a picture. Its pixels are loaded when it is drawn. Sprites exist as long as their library, so pointers
// may be kept.
struct Sprite {
    std::string Name;
    // The size of the whole picture as the artist drew it. All pixel positions below are relative to its lower left
    // corner.
    Vector2Int TextureSize;
    // The part that isn't transparent. Only this is drawn.
    Rect Rectangle;
    Vector2 Pivot;
    float PixelsPerUnit = 100;
    Borders Border;

    // The position of Rectangle's upper left corner, from the upper left of its sheet.
    uint16_t Sheet = 0;
    int SheetX = 0;
    int SheetY = 0;

    // Width and height of the empty triangles in Rectangle's corners, counterclockwise from the lower left one.
    std::array<Vector2, 4> EmptyCorners;

    // From 0 to 1 across the whole picture.
    Vector2 RelativePivot() const {
        return {Pivot.X / static_cast<float>(TextureSize.X), Pivot.Y / static_cast<float>(TextureSize.Y)};
    }
    Vector2 SizeInUnits() const { return Vector2(TextureSize) / PixelsPerUnit; }
};

}  // namespace engine
