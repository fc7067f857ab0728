#pragma once

#include "engine/math/affine.h"
#include "engine/render/draw_list.h"
#include "engine/render/sprite.h"

namespace engine {

// All of these take a placement from the thing's own space to screen pixels.

// The interface counts in hundredths of a world unit: there a drawing's user unit is one unit.
inline constexpr float kUiUnitsPerUnit = 100;

// One corner of a shape of one's own: it shows a pixel of the picture at a place of the screen.
Vertex CornerOf(const Sprite& sprite, Vector2 pixel, Vector2 screen, const Paint& paint);

// The picture at its natural size, its pivot at the origin.
void DrawSprite(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint);

// Only what of it lies within four corners, given in turn and in units from the pivot. Saves drawing what is covered.
void DrawPart(DrawList& list, DrawOrder order, const Affine& toScreen, const Sprite& sprite, const Paint& paint,
              const std::array<Vector2, 4>& corners);

// The whole picture stretched over an area.
void DrawStretched(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                   const Paint& paint);

// A nine-slice picture: its borders keep their size, as long as the area has room for them.
// `unit` is the length of a sprite's unit in the thing's space.
void DrawSliced(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                const Paint& paint, float unit = 1);

// The picture at its natural size, again and again.
void DrawTiled(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
               const Paint& paint, float unit = 1);

// How much of a picture shows, for progress bars and countdowns.
struct Fill {
    enum class Way { Rightwards, Leftwards, Upwards, Downwards, Clockwise, CounterClockwise };
    Way Direction = Way::Rightwards;
    float Amount = 1;        // 0 to 1
    float StartDegrees = 0;  // Clockwise from the top, for the two round ways.
};
void DrawFilled(DrawList& list, DrawOrder order, const Affine& toScreen, const Rect& area, const Sprite& sprite,
                const Paint& paint, const Fill& fill);

}  // namespace engine
