#pragma once

#include <array>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/affine.h"
#include "engine/render/draw_order.h"
#include "engine/text/glyph_cache.h"
#include "engine/text/shaped_text.h"
#include "engine/text/text_layout.h"
#include "engine/text/text_style.h"

namespace engine {

class DrawList;
struct Material;

// A text in an area. Its layout is calculated when it is first needed, and again only after a change.
class TextBlock {
public:
    // A character, in the order of reading. Blanks count, too.
    struct Character {
        bool Visible = false;  // Whether it draws anything at all.
        // Lower left, lower right, upper right, upper left.
        std::array<Color, 4> Colors;
    };

    TextBlock(const FontLibrary& fonts, const SpriteLibrary& sprites) : _fonts(&fonts), _sprites(&sprites) {}

    const std::string& Text() const { return _text; }
    void SetText(std::string_view text);
    const TextStyle& Style() const { return _style; }
    void SetStyle(const TextStyle& style);
    void SetArea(Vector2 size);

    // The size of the text if its lines may have this width. Doesn't depend on the area.
    Vector2 PreferredSize(float width) const;
    // The font size after shrinking; and the size of the text in the area.
    float FittedSize() const { return Arranged().Size; }
    Vector2 FittedArea() const { return Arranged().TextSize; }

    // The colours that are set here last until the text or style changes.
    std::span<Character> Characters();
    // Draws only this many characters from the start; all of them for a negative number.
    void ShowCharacters(int count) { _shown = count; }

    // Takes the transformation to screen pixels from the area's space, whose origin is the area's lower left corner.
    void Draw(DrawList& list, DrawOrder order, const Affine& toScreen, GlyphCache& glyphs, Color tint = {},
              const Material* material = nullptr);

private:
    // The pictures of one glyph at the size at which it was last drawn.
    struct GlyphPictures {
        GlyphPicture Shadow;
        GlyphPicture Outline;
        GlyphPicture Face;
    };

    const ShapedText& Shaped() const;
    const TextLayout& Arranged() const;
    void ChoosePictures(GlyphCache& glyphs, float pixelSize);

    const FontLibrary* _fonts;
    const SpriteLibrary* _sprites;
    std::string _text;
    TextStyle _style;
    Vector2 _area;
    int _shown = -1;

    mutable ShapedText _shaped;
    mutable TextLayout _layout;
    mutable bool _isShaped = false;
    mutable bool _isArranged = false;
    std::vector<Character> _characters;
    bool _hasCharacters = false;

    std::vector<GlyphPictures> _pictures;
    float _pictureSize = 0;  // Pixels; 0 when there are none.
    float _lastSize = 0;
    uint32_t _pictureGeneration = 0;
};

}  // namespace engine
