#include "engine/render/paint.h"

#include <algorithm>

#include "engine/render/material.h"

namespace engine {
namespace {

uint8_t Byte(float f) { return static_cast<uint8_t>(std::clamp(f, 0.0f, 1.0f) * 255 + 0.5f); }

// The shader makes only the picture grey, and the pictures of letters are white. So the colour is made grey here.
Color Greyed(Color color, float grey) {
    float brightness = 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
    return color + (Color{brightness, brightness, brightness, color.A} - color) * grey;
}

}  // namespace

Paint::Paint(Color color)
    : Red(Byte(color.R * color.A)),
      Green(Byte(color.G * color.A)),
      Blue(Byte(color.B * color.A)),
      Opacity(Byte(color.A)) {}

Paint::Paint(Color color, const Material& material) : Paint(Greyed(color, material.Grey) * material.Tint) {
    // With opacity 0, the picture only adds its light.
    Opacity = Byte(color.A * material.Tint.A * (1 - material.Additive));
    Grey = Byte(material.Grey);
    Lighten = Byte(material.Lighten);
}

}  // namespace engine
