#pragma once

#include "engine/math/affine.h"
#include "engine/render/draw_list.h"
#include "engine/render/sprite.h"

namespace engine {

// All of these functions take the transformation from the object's own space to screen pixels.

// The UI uses hundredths of a world unit: there a drawing's user unit is one unit.
inline constexpr float kUiUnitsPerUnit = 100;

// A corner of a custom shape: shows a pixel of the picture at a point of the screen.
Vertex CornerOf(const Sprite& sprite, Vector2 pixel, Vector2 screen, const Paint& paint);

// Draws the picture at its natural size, with its pivot at the origin.
void DrawSprite(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint);

// Draws only the part of the picture within four corners, given in order and in units from the pivot. Avoids drawing
// what is covered anyway.
void DrawPart(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint,
              const std::array<Vector2, 4>& corners);

// Draws the whole picture stretched to an area.
void DrawStretched(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                   const Paint& paint);

// Draws a nine-slice picture. Its borders keep their size if the area has room for them. `unit` is the length of a
// sprite's unit in the object's space.
void DrawSliced(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                const Paint& paint, float unit = 1);

// Draws the picture repeatedly, at its natural size.
void DrawTiled(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
               const Paint& paint, float unit = 1);

// The visible part of a picture, for progress bars and countdowns.
struct Fill {
    enum class Way { Rightwards, Leftwards, Upwards, Downwards, Clockwise, CounterClockwise };
    Way Direction = Way::Rightwards;
    float Amount = 1;        // 0 to 1
    float StartDegrees = 0;  // Clockwise from the top, for the two radial types.
};
void DrawFilled(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                const Paint& paint, const Fill& fill);

}  // namespace engine
