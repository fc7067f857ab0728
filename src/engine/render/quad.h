#pragma once

#include <array>
#include <cstdint>

#include "engine/math/vector.h"
#include "engine/render/paint.h"

namespace engine {

// One corner in the form that the graphics card uses.
struct Vertex {
    float X = 0;  // Screen pixels from the lower left.
    float Y = 0;
    uint16_t U = 0;  // In 32nds of a pixel from the sheet's upper left.
    uint16_t V = 0;
    uint8_t Red = 0, Green = 0, Blue = 0, Opacity = 0;
    uint8_t Grey = 0, Lighten = 0;
    // A page for pictures that are made at run time, or the sheet of one picture of art. The renderer replaces it by
    // the place on the card.
    uint16_t Sheet = 0;

    void SetPaint(const Paint& p) {
        Red = p.Red, Green = p.Green, Blue = p.Blue, Opacity = p.Opacity, Grey = p.Grey, Lighten = p.Lighten;
    }
    // `opacity` is 0 to 1.
    void Fade(float opacity) {
        for (uint8_t* part : {&Red, &Green, &Blue, &Opacity}) *part = static_cast<uint8_t>(*part * opacity + 0.5f);
    }
};
static_assert(sizeof(Vertex) == 20);

inline constexpr float kTexelSteps = 32;

// Everything is drawn as quads, with their corners in order. A triangle repeats its last corner.
using Quad = std::array<Vertex, 4>;

}  // namespace engine
