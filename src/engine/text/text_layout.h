#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/text/shaped_text.h"

namespace engine {

// Where each glyph of a text stands in its area, counted from the area's lower left corner.
struct TextLayout {
    struct Place {
        uint32_t Glyph = 0;  // Index in the shaped text.
        Vector2 Position;    // Of the pen on the baseline.
    };
    std::vector<Place> Places;
    // The font size that fitted, and what the lines take up.
    float Size = 0;
    Vector2 TextSize;

    void Arrange(const ShapedText& text, const TextStyle& style, Vector2 area);
    // The room that text takes at the style's full size when lines may be so wide.
    static Vector2 Measure(const ShapedText& text, const TextStyle& style, float width);
};

}  // namespace engine
