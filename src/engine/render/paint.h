#pragma once

#include <cstdint>

#include "engine/math/color.h"

namespace engine {

struct Material;

// Colour and effects in the form that the graphics card uses.
struct Paint {
    uint8_t Red = 255;  // All four premultiplied.
    uint8_t Green = 255;
    uint8_t Blue = 255;
    uint8_t Opacity = 255;
    uint8_t Grey = 0;
    uint8_t Lighten = 0;

    Paint() = default;
    Paint(Color color);
    Paint(Color color, const Material& material);
};

}  // namespace engine
