#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/text/shaped_text.h"

namespace engine {

// The position of each glyph in its area, from the area's lower left corner.
struct TextLayout {
    struct Place {
        uint32_t Glyph = 0;  // Index in the shaped text.
        Vector2 Position;    // Of the pen on the baseline.
    };
    std::vector<Place> Places;
    // The font size that fits, and the size of the lines.
    float Size = 0;
    Vector2 TextSize;

    void Arrange(const ShapedText& text, const TextStyle& style, Vector2 area);
    // The size of the text at the style's full font size if its lines may have this width.
    static Vector2 Measure(const ShapedText& text, const TextStyle& style, float width);
};

}  // namespace engine
