/*
 * Draws a text in three cached stages: shaping into glyphs, arranging them in the area, and
 * choosing pictures for the size on the screen. The setters only clear flags, and the next use
 * recalculates what is out of date. Draw arranges first, because ChoosePictures reads _shaped and
 * _layout directly. The entries of _pictures match those of _layout.Places by index, while colours
 * and the number of shown characters go by the character's index. GlyphPlacer turns a position and
 * a picture into a quad.
 */
#include "engine/text/text_block.h"

#include <cmath>

#include "engine/render/draw_list.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/material.h"
#include "engine/text/font.h"

namespace engine {
namespace {

// Places the pictures of glyphs on the screen. They are aligned to pixels if the text is still and upright.
class GlyphPlacer {
public:
    // _right and _up are the steps on the screen for one pixel of a picture. With a font size of
    // 20, pictures of 40 pixels and a scale of 2, a step is 20 / 40 * 2 = 1 pixel. Keeps a
    // reference to the transformation, which must outlive the placer.
    GlyphPlacer(const Affine& toScreen, float fontSize, float pictureSize, bool still) : _toScreen(toScreen) {
        bool upright = toScreen.XAxis.Y == 0 && toScreen.YAxis.X == 0 && toScreen.XAxis.X > 0 && toScreen.YAxis.Y > 0;
        _onPixels = still && upright;
        float unit = fontSize / pictureSize;
        _right = _onPixels ? Vector2{1, 0} : toScreen.XAxis * unit;
        _up = _onPixels ? Vector2{0, 1} : toScreen.YAxis * unit;
        _origin = _onPixels ? Round(toScreen.Origin) : toScreen.Origin;
    }

    Quad Place(Vector2 pen, const GlyphPicture& picture) const {
        Vector2 offset = _toScreen.Direction(pen);
        // The offset is rounded apart from the origin, so the gaps between letters stay the same
        // when the whole text moves.
        Vector2 start = _origin + (_onPixels ? Round(offset) : offset);
        float left = picture.Left, right = left + picture.Width, top = picture.Top, bottom = top - picture.Height;
        Quad quad;
        // The corners go from the lower left counterclockwise, like the colours of a Character.
        // Texture rows count from the top, so the lower corners take the picture's full height.
        Set(quad[0], start + _right * left + _up * bottom, picture, 0, picture.Height);
        Set(quad[1], start + _right * right + _up * bottom, picture, picture.Width, picture.Height);
        Set(quad[2], start + _right * right + _up * top, picture, picture.Width, 0);
        Set(quad[3], start + _right * left + _up * top, picture, 0, 0);
        return quad;
    }

private:
    static Vector2 Round(Vector2 v) { return {std::round(v.X), std::round(v.Y)}; }
    static void Set(Vertex& v, Vector2 place, const GlyphPicture& picture, int x, int y) {
        v.X = place.X;
        v.Y = place.Y;
        v.U = static_cast<uint16_t>((picture.X + x) * static_cast<int>(kTexelSteps));
        v.V = static_cast<uint16_t>((picture.Y + y) * static_cast<int>(kTexelSteps));
        v.Sheet = picture.Page;
    }

    const Affine& _toScreen;
    Vector2 _right, _up, _origin;
    bool _onPixels;
};

}  // namespace

void TextBlock::SetText(std::string_view text) {
    // An equal text keeps the colours that were set through Characters.
    if (_text == text) return;
    _text = text;
    _isShaped = _isArranged = _hasCharacters = false;
    _pictureSize = 0;
}

void TextBlock::SetStyle(const TextStyle& style) {
    _style = style;
    // There is no comparison here, so even an equal style shapes the text again and drops the
    // colours set through Characters.
    _isShaped = _isArranged = _hasCharacters = false;
    _pictureSize = 0;
}

void TextBlock::SetArea(Vector2 size) {
    if (_area == size) return;
    _area = size;
    // Shaping and the characters' colours don't depend on the area, so they are kept.
    _isArranged = false;
    _pictureSize = 0;
}

const ShapedText& TextBlock::Shaped() const {
    if (!_isShaped) _shaped.Shape(_text, _style, *_fonts, *_sprites);
    _isShaped = true;
    return _shaped;
}

const TextLayout& TextBlock::Arranged() const {
    if (!_isArranged) _layout.Arrange(Shaped(), _style, _area);
    _isArranged = true;
    return _layout;
}

Vector2 TextBlock::PreferredSize(float width) const { return TextLayout::Measure(Shaped(), _style, width); }

// Fills the list on the first call after a change of text or style and then returns the same one,
// with the caller's changes. Each character starts with the colour of its tag, or else that of the
// style, in all four corners.
std::span<TextBlock::Character> TextBlock::Characters() {
    if (_hasCharacters) return _characters;
    _hasCharacters = true;
    const ShapedText& shaped = Shaped();
    _characters.clear();
    for (const auto& color : shaped.CharacterColors) {
        Color c = color.value_or(_style.Color);
        _characters.push_back({false, {c, c, c, c}});
    }
    // A character may have several glyphs, and one that isn't blank is enough. Sprites count as
    // visible, too.
    for (const TextGlyph& glyph : shaped.Glyphs) _characters[glyph.Character].Visible |= !glyph.Blank();
    return _characters;
}

void TextBlock::ChoosePictures(GlyphCache& glyphs, float pixelSize) {
    // While the text changes its size, its pictures are scaled. When it stays the same, they are drawn again.
    bool still = std::abs(pixelSize - _lastSize) < 0.002f * pixelSize;
    _lastSize = pixelSize;
    float wanted = still || _pictureSize == 0 ? pixelSize : _pictureSize;
    // Limits how far pictures are stretched: those of 20 pixels serve for text between about 13.3
    // and 28.6 pixels and are replaced beyond that, even in motion.
    if (wanted < pixelSize * 0.7f || wanted > pixelSize * 1.5f) wanted = pixelSize;
    const auto& places = _layout.Places;
    // A new generation means that the pictures' places on the pages no longer hold, so they are
    // fetched again even at the same size. This also brings back glyphs that found no room before.
    if (_pictureSize == wanted && _pictureGeneration == glyphs.Generation() && _pictures.size() == places.size())
        return;
    _pictureSize = wanted;
    _pictureGeneration = glyphs.Generation();
    _pictures.clear();
    // Pixels per unit of the layout. At a layout size of 20 and pictures of 40 pixels, an outline
    // of 1.5 becomes 3 pixels wide.
    float pixel = wanted / _layout.Size;
    float outline = _style.Outline * pixel;
    for (const auto& place : places) {
        const TextGlyph& g = _shaped.Glyphs[place.Glyph];
        GlyphPictures pictures;
        // Sprites and blanks keep empty pictures, so that the indices still match the places. Draw
        // skips pictures of width 0.
        if (!g.Sprite && !g.Blank()) {
            pictures.Face = glyphs.Get(*g.Font, g.Glyph, wanted);
            if (outline > 0) pictures.Outline = glyphs.Get(*g.Font, g.Glyph, wanted, outline);
            if (_style.ShadowColor.A > 0)
                pictures.Shadow = glyphs.Get(*g.Font, g.Glyph, wanted, outline, _style.ShadowBlur * pixel);
        }
        _pictures.push_back(pictures);
    }
}

void TextBlock::Draw(DrawList& list, DrawOrder order, const Affine& toScreen, GlyphCache& glyphs, Color tint,
                     const Material* material) {
    const TextLayout& layout = Arranged();
    float pixelSize = layout.Size * toScreen.MeanScale();
    if (layout.Places.empty() || pixelSize < 1 || tint.A <= 0) return;
    ChoosePictures(glyphs, pixelSize);
    std::span<Character> characters = Characters();
    // A negative count becomes a huge unsigned number, so that all characters are below it.
    auto shown = static_cast<uint32_t>(_shown);
    Material plain;
    if (!material) material = &plain;

    // Whole pixels are only used when the pictures have nearly the size on the screen, within 1%;
    // scaled ones must keep their exact place.
    GlyphPlacer placer(toScreen, layout.Size, _pictureSize, std::abs(_pictureSize - pixelSize) < 0.01f * pixelSize);
    // Shadows and outlines come first, so that they don't cover the neighbouring letters.
    auto drawBack = [&](GlyphPicture GlyphPictures::* picture, Vector2 offset, Color color) {
        for (size_t i = 0; i < layout.Places.size(); ++i) {
            const GlyphPicture& p = _pictures[i].*picture;
            uint32_t character = _shaped.Glyphs[layout.Places[i].Glyph].Character;
            if (p.Width == 0 || character >= shown) continue;
            Quad quad = placer.Place(layout.Places[i].Position + offset, p);
            // Has the opacity of its character.
            Paint paint(color * Color{tint.R, tint.G, tint.B, tint.A * characters[character].Colors[0].A}, *material);
            for (Vertex& v : quad) v.SetPaint(paint);
            list.Add(order, quad);
        }
    };
    if (_style.ShadowColor.A > 0) drawBack(&GlyphPictures::Shadow, _style.ShadowOffset, _style.ShadowColor);
    if (_style.Outline > 0) drawBack(&GlyphPictures::Outline, {}, _style.OutlineColor);

    for (size_t i = 0; i < layout.Places.size(); ++i) {
        const TextGlyph& glyph = _shaped.Glyphs[layout.Places[i].Glyph];
        if (glyph.Character >= shown) continue;
        const auto& colors = characters[glyph.Character].Colors;
        Vector2 pen = layout.Places[i].Position;
        // The height follows from the advance, which holds the width: 2.3 for a texture of 64 by
        // 32 pixels gives 2.3 * 32 / 64 = 1.15 font sizes.
        if (glyph.Sprite) {
            // A little below the baseline, where it looks best beside tall letters.
            Vector2 size = Vector2{glyph.Advance, glyph.Advance * static_cast<float>(glyph.Sprite->TextureSize.Y) /
                                                      static_cast<float>(glyph.Sprite->TextureSize.X)} *
                           layout.Size;
            // A sprite takes only the opacity of its character, not the colour, so that text
            // colours don't dye it. The tint still applies.
            Paint paint(Color{1, 1, 1, colors[0].A} * tint, *material);
            DrawStretched(list, order, toScreen, {pen.X, pen.Y - 0.22f * layout.Size, size.X, size.Y}, *glyph.Sprite,
                          paint);
            continue;
        }
        if (_pictures[i].Face.Width == 0) continue;
        Quad quad = placer.Place(pen, _pictures[i].Face);
        // Each corner has its own colour, which allows gradients within a letter.
        for (int corner = 0; corner < 4; ++corner) quad[corner].SetPaint(Paint(colors[corner] * tint, *material));
        list.Add(order, quad);
    }
}

}  // namespace engine
