#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/color.h"

namespace engine {

// A part of the text with the same style.
struct TextRun {
    size_t FirstByte = 0;
    std::optional<engine::Color> Color;
    bool Bold = false;
    // Name of a picture that stands here in place of text.
    std::string Sprite;
};

struct RichText {
    std::string Text;  // Without the tags.
    std::vector<TextRun> Runs;
};

// Replaces the content of `read`. Knows <color=red>, <color=#RRGGBB>, <b>, their end tags, <br> and <sprite=name>.
// Unknown tags stay as text.
void ParseRichText(std::string_view text, RichText& read);

}  // namespace engine
