#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A glyph of shaped text. Lengths are fractions of the font size, so they are valid for every size.
struct ShapedGlyph {
    uint32_t Glyph = 0;
    uint32_t FirstByte = 0;  // Of the character in the shaped text.
    float Advance = 0;
    float X = 0;
    float Y = 0;
};

// Coverage of one glyph in pixels, 0 to 255; rows from the top.
struct GlyphBitmap {
    int Width = 0;
    int Height = 0;
    int Left = 0;  // From the pen position to the left edge.
    int Top = 0;   // From the baseline up to the upper edge.
    std::vector<uint8_t> Coverage;
};

class Font {
public:
    // Throws std::runtime_error if the file is no font.
    explicit Font(const std::filesystem::path& file);
    ~Font();
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    bool HasGlyph(char32_t character) const;
    // Adds the glyphs of one piece of text without line breaks, from left to right.
    void Shape(std::string_view text, std::vector<ShapedGlyph>& out) const;
    // `outline` makes the glyph wider by this many pixels on every side, `blur` blurs it over this many pixels.
    GlyphBitmap Rasterise(uint32_t glyph, float pixelSize, float outline, float blur) const;

    // Fractions of the font size, both positive.
    float Ascent() const { return _ascent; }
    float Descent() const { return _descent; }
    float LineHeight() const { return _lineHeight; }

private:
    struct Library;
    struct Handles;
    std::unique_ptr<Handles> _handles;
    float _ascent = 0;
    float _descent = 0;
    float _lineHeight = 0;
};

}  // namespace engine
