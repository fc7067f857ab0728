#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "engine/math/color.h"

namespace engine {

class Font;
class FontLibrary;
class SpriteLibrary;
struct Sprite;
struct TextStyle;

// A glyph in reading order, before the text is split into lines. Lengths are fractions of the font size.
struct TextGlyph {
    const engine::Font* Font = nullptr;
    const engine::Sprite* Sprite = nullptr;  // Stands in place of a glyph.
    uint32_t Glyph = 0;
    uint32_t Character = 0;
    char32_t Code = 0;
    float Advance = 0;
    float X = 0;
    float Y = 0;

    bool Blank() const { return Code == ' ' || Code == '\n' || Code == 0xA0; }
};

// Text that is converted into glyphs, for any font size and width.
struct ShapedText {
    std::vector<TextGlyph> Glyphs;
    // The colour that a tag gives to each character.
    std::vector<std::optional<Color>> CharacterColors;

    void Shape(std::string_view text, const TextStyle& style, const FontLibrary& fonts, const SpriteLibrary& sprites);
};

}  // namespace engine
