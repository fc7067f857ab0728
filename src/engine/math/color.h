#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/records/text_form.h"

namespace engine {

// Red, green, blue and opacity from 0 to 1, not premultiplied.
struct Color {
    float R = 1;
    float G = 1;
    float B = 1;
    float A = 1;

    constexpr Color operator+(Color o) const { return {R + o.R, G + o.G, B + o.B, A + o.A}; }
    constexpr Color operator-(Color o) const { return {R - o.R, G - o.G, B - o.B, A - o.A}; }
    constexpr Color operator*(float f) const { return {R * f, G * f, B * f, A * f}; }
    constexpr Color operator*(Color o) const { return {R * o.R, G * o.G, B * o.B, A * o.A}; }
    constexpr bool operator==(Color o) const {
        Color d = *this - o;
        return d.R * d.R + d.G * d.G + d.B * d.B + d.A * d.A < 1e-10f;
    }
    constexpr Color WithAlpha(float alpha) const { return {R, G, B, alpha}; }

    // Reads "#RRGGBB", "#RRGGBBAA" or a colour's name ("white", "red", …). Empty for anything else.
    static std::optional<Color> Parse(std::string_view text);
    // "#RRGGBB", or "#RRGGBBAA" unless opaque.
    std::string ToText() const;
};

template <>
struct TextForm<Color> {
    static std::string Write(Color color) { return color.ToText(); }
    static bool Read(Color& color, std::string_view text) {
        auto read = Color::Parse(text);
        if (read) color = *read;
        return read.has_value();
    }
};

}  // namespace engine
