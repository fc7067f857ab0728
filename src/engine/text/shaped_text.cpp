/*
 * Turns a text into one list of glyphs in reading order and a list with the tag colour of each
 * character. Shape cuts the text into pieces that have one run and one font, and each finished
 * piece goes through the font's shaper or becomes a sprite. Characters are numbered through the
 * whole text, blanks included, so a glyph's Character is also its index in CharacterColors.
 */
#include "engine/text/shaped_text.h"

#include "engine/render/sprite_library.h"
#include "engine/text/font_library.h"
#include "engine/text/rich_text.h"
#include "engine/text/text_style.h"
#include "engine/text/utf8.h"

namespace engine {
namespace {

constexpr float kSpriteHeight = 1.15f;

// Points into the rich text and its runs, so it is only valid while these stay unchanged.
struct Piece {
    size_t FirstByte = 0;
    std::string_view Text;
    const engine::Font* Font = nullptr;
    const TextRun* Run = nullptr;
    uint32_t FirstCharacter = 0;
};

void AddSprite(const Piece& piece, const SpriteLibrary& sprites, std::vector<TextGlyph>& out) {
    const Sprite* sprite = sprites.Find(piece.Run->Sprite);
    // A texture of 64 by 32 pixels gives 1.15 * 64 / 32 = 2.3 font sizes.
    float width = kSpriteHeight * static_cast<float>(sprite->TextureSize.X) / static_cast<float>(sprite->TextureSize.Y);
    out.push_back(
        {.Font = piece.Font, .Sprite = sprite, .Character = piece.FirstCharacter, .Code = 0xFFFC, .Advance = width});
}

void AddGlyphs(const Piece& piece, std::vector<TextGlyph>& out) {
    static std::vector<ShapedGlyph> shaped;  // Kept for its memory.
    shaped.clear();
    piece.Font->Shape(piece.Text, shaped);
    uint32_t character = piece.FirstCharacter;
    size_t at = 0, next = 0;
    char32_t code = NextCharacter(piece.Text, next);
    for (const ShapedGlyph& g : shaped) {
        // Moves on to the character at which the glyph starts. If a two-byte character comes
        // before an 'a', the glyph of the 'a' has FirstByte 2 and one step leads there. This needs
        // rising byte positions, which shaping from left to right gives. Further glyphs of the
        // same character take no step.
        while (at < g.FirstByte && next < piece.Text.size()) {
            at = next;
            code = NextCharacter(piece.Text, next);
            ++character;
        }
        out.push_back({piece.Font, nullptr, g.Glyph, character, code, g.Advance, g.X, g.Y});
    }
}

}  // namespace

void ShapedText::Shape(std::string_view source, const TextStyle& style, const FontLibrary& fonts,
                       const SpriteLibrary& sprites) {
    Glyphs.clear();
    CharacterColors.clear();
    static RichText rich;  // Kept for its memory.
    if (style.Rich) {
        ParseRichText(source, rich);
    } else {
        rich.Text = source;
        rich.Runs.assign(1, {});
    }
    const Font* normal = fonts.Find(style.Font);
    const Font* bold = fonts.Find(style.BoldFont);
    std::string_view text = rich.Text;
    size_t run = 0;
    Piece piece;
    auto finish = [&](size_t end) {
        piece.Text = text.substr(piece.FirstByte, end - piece.FirstByte);
        // The first call comes before any piece has begun, when Run is still null.
        if (piece.Text.empty()) return;
        if (piece.Run->Sprite.empty())
            AddGlyphs(piece, Glyphs);
        else
            AddSprite(piece, sprites, Glyphs);
    };
    for (size_t at = 0; at < text.size();) {
        size_t start = at;
        char32_t code = NextCharacter(text, at);
        while (run + 1 < rich.Runs.size() && rich.Runs[run + 1].FirstByte <= start) ++run;
        const TextRun* now = &rich.Runs[run];
        const Font* font = now->Bold ? bold : normal;
        // Blanks use the font of the text before them, so that they don't split a text in a replacement font.
        font = code <= ' ' && piece.Font && piece.Run == now ? piece.Font : fonts.WithGlyph(font, code);
        if (now != piece.Run || font != piece.Font) {
            finish(start);
            // The size of CharacterColors is the index of the current character, whose colour is
            // only added below.
            piece = {start, {}, font, now, static_cast<uint32_t>(CharacterColors.size())};
        }
        CharacterColors.push_back(now->Color);
    }
    finish(text.size());
}

}  // namespace engine
