#pragma once

#include <cstdint>
#include <string>

#include "engine/math/color.h"
#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace engine {

enum class TextAlign : uint8_t { Left, Center, Right };
ENUM_NAMES(TextAlign, Left, Center, Right)
enum class TextAnchor : uint8_t { Top, Middle, Bottom };
ENUM_NAMES(TextAnchor, Top, Middle, Bottom)

// Lengths are in the units of the text's space.
struct TextStyle {
    std::string Font = "bold";
    std::string BoldFont = "black";  // For <b>.
    float Size = 40;
    // Greater than 0: the text shrinks down to this size until it fits its area.
    float SmallestSize = 0;
    engine::Color Color;
    float Outline = 0;
    engine::Color OutlineColor{0, 0, 0, 1};
    Vector2 ShadowOffset{0, -4};
    float ShadowBlur = 0;
    engine::Color ShadowColor{0, 0, 0, 0};
    TextAlign Align = TextAlign::Center;
    TextAnchor Anchor = TextAnchor::Middle;
    bool Wrap = true;
    bool Rich = true;
    float LineSpacing = 1;
    RECORD(TextStyle, Font, BoldFont, Size, SmallestSize, Color, Outline, OutlineColor, ShadowOffset, ShadowBlur,
           ShadowColor, Align, Anchor, Wrap, Rich, LineSpacing)
};

}  // namespace engine
