/*
 * Tests text layout and drawing with real fonts: wrapping, shrinking, alignment, per-character
 * looks and the cache that keeps glyph pictures on pages. Expected widths are measured with the
 * same font and not written as numbers, so another font file need not break them. The fixture owns
 * the libraries, pages and draw list that its blocks share, which lets the last tests watch when
 * glyphs are uploaded.
 */
#include "engine/text/text_block.h"

#include <gtest/gtest.h>

#include "engine/render/draw_list.h"
#include "engine/render/sprite_library.h"
#include "engine/text/font_library.h"

using namespace engine;

namespace {

class TextBlockTest : public testing::Test {
protected:
    TextBlock Make(std::string_view text, Vector2 area, const TextStyle& style = {}) {
        TextBlock block(_fonts, _sprites);
        block.SetStyle(style);
        block.SetText(text);
        block.SetArea(area);
        return block;
    }
    // The corners of all glyphs drawn.
    std::vector<Quad> Draw(TextBlock& block) {
        // Starts the list afresh, so the quads returned belong to this block alone.
        _list.Begin({2000, 2000});
        block.Draw(_list, {}, {}, _glyphs);
        std::vector<Quad> quads(_list.QuadCount());
        _list.WriteSorted(quads.data());
        return quads;
    }

    FontLibrary _fonts{"content/fonts"};
    SpriteLibrary _sprites;
    RunningPages _pages;
    // Built on the pages, so it must be declared after them.
    GlyphCache _glyphs{_pages};
    DrawList _list;
};

TEST_F(TextBlockTest, WrapsBetweenWordsAndTearsOnlyWhatIsTooLong) {
    TextStyle style{.Size = 20};
    float line = Make("x", {}, style).PreferredSize(1000).Y;
    float oneWord = Make("merging", {}, style).PreferredSize(1000).X;
    auto linesOf = [&](const char* text, float width) {
        // The height divided by that of one line, rounded. An empty text has height 0 and gives 1
        // + (0 - line) / line = 0.
        return std::lround(1 + (Make(text, {}, style).PreferredSize(width).Y - line) / line);
    };
    EXPECT_EQ(linesOf("merging merging merging", 10000), 1);
    // A word exactly as wide as the area must still fit and not be torn.
    EXPECT_EQ(linesOf("merging merging merging", oneWord), 3);
    // The spaces at the break must not count towards a line's width or form one of their own.
    EXPECT_EQ(linesOf("merging   merging", oneWord * 1.2f), 2);
    EXPECT_EQ(linesOf("one\ntwo\n\nfour", 10000), 4);
    EXPECT_GE(linesOf("mergingmergingmerging", oneWord * 1.1f), 3);
    EXPECT_EQ(linesOf("", 100), 0);
}

TEST_F(TextBlockTest, ShrinksUntilItFitsButNotBelowItsSmallestSize) {
    TextStyle style{.Size = 60, .SmallestSize = 12};
    TextBlock fits = Make("Collect ten berries for the old lighthouse keeper", {300, 100}, style);
    EXPECT_LT(fits.FittedSize(), 60);
    EXPECT_GT(fits.FittedSize(), 20);
    EXPECT_LE(fits.FittedArea().X, 300.5f);
    EXPECT_LE(fits.FittedArea().Y, 100.5f);
    EXPECT_EQ(Make("Short", {300, 100}, style).FittedSize(), 60);
    // Too long even at the smallest size: it stops at 12 and overflows.
    EXPECT_EQ(Make("Collect ten berries", {20, 10}, style).FittedSize(), 12);
    // Zero turns shrinking off, so the text keeps its full size.
    style.SmallestSize = 0;
    EXPECT_EQ(Make("Collect ten berries", {20, 10}, style).FittedSize(), 60);
}

TEST_F(TextBlockTest, LinesAreAboutEquallyLong) {
    const TextStyle style{.Size = 20};
    auto widthOf = [&](const char* text) { return Make(text, {}, style).PreferredSize(10000).X; };
    // Four words fit into a line. Filling lines greedily would give four and one; balanced lines
    // give three and two, so the widest is as wide as three words.
    Vector2 area{widthOf("merging merging merging merging") * 1.02f, 100};
    TextBlock block = Make("merging merging merging merging merging", area, style);
    EXPECT_NEAR(block.FittedArea().X, widthOf("merging merging merging"), 1);
}

TEST_F(TextBlockTest, AlignsWithinItsArea) {
    auto edges = [&](TextAlign align) {
        TextBlock block = Make("HHH", {500, 100}, {.Align = align});
        auto quads = Draw(block);
        // The left edge of the first glyph and the right edge of the last.
        return std::pair(quads.front()[0].X, quads.back()[1].X);
    };
    EXPECT_LT(edges(TextAlign::Left).first, 10);
    EXPECT_GT(edges(TextAlign::Right).second, 490);
    auto [left, right] = edges(TextAlign::Center);
    EXPECT_NEAR(left, 500 - right, 4);
}

TEST_F(TextBlockTest, CharactersCanBeColouredAndHeldBackOneByOne) {
    TextBlock block = Make("ab <color=red>ç</color>ё", {500, 100}, {.Color = {0, 0, 1}});
    auto characters = block.Characters();
    // Counts characters, not bytes: the last two take two bytes each in UTF-8. The space is a
    // character too but invisible, so four quads are drawn.
    ASSERT_EQ(characters.size(), 5u);
    EXPECT_TRUE(characters[0].Visible);
    EXPECT_FALSE(characters[2].Visible);
    EXPECT_EQ(characters[3].Colors[2], (Color{1, 0, 0}));
    EXPECT_EQ(characters[4].Colors[0], (Color{0, 0, 1}));
    characters[1].Colors.fill({0, 1, 0, 0.5f});
    auto quads = Draw(block);
    ASSERT_EQ(quads.size(), 4u);
    // The opacity is multiplied into the colour: 1 * 0.5 * 255 = 127.5, rounded to 128.
    EXPECT_EQ(quads[1][3].Green, 128);
    block.ShowCharacters(2);
    EXPECT_EQ(Draw(block).size(), 2u);
    block.ShowCharacters(0);
    EXPECT_EQ(Draw(block).size(), 0u);
}

TEST_F(TextBlockTest, EveryLocalesLettersAreInTheFonts) {
    const std::string_view letters =
        "ÄÖÜäöüßÀÂÆÇÉÈÊËÎÏÔŒÙÛŸàâæçéèêëîïôœùûÿ¿¡ÁÍÑÓÚáíñóúÃÕãõĄĆĘŁŃŚŹŻąćęłńśźżČĎĚŇŘŠŤŮÝŽčďěňřšťůýžĞİŞğışŐŰőű€„“”’«»–—…"
        "АБВГДЕЁЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдеёжзийклмнопрстуфхцчшщъыьэюяІЇЄҐіїєґ×";
    for (const char* font : {"bold", "black"}) {
        ShapedText shaped;
        shaped.Shape(letters, {.Font = font, .Rich = false}, _fonts, _sprites);
        for (const TextGlyph& glyph : shaped.Glyphs)
            EXPECT_NE(glyph.Glyph, 0u) << font << " lacks U+" << std::hex << uint32_t(glyph.Code);
    }
}

TEST_F(TextBlockTest, GlyphsAreDrawnAgainOnResizedPages) {
    TextBlock text = Make("ab", {500, 100});
    Draw(text);
    // Resizing loses what was on the pages. The uploads are cleared as well, so the two counted
    // afterwards come from the second drawing.
    _pages.Resize(kPageSize);
    _pages.ClearUploads();
    Draw(text);
    EXPECT_EQ(_pages.Uploads().size(), 2u);
}

TEST_F(TextBlockTest, SharesGlyphsAndRecoversWhenThePagesAreFull) {
    TextBlock a = Make("abba", {500, 100}), b = Make("bab", {500, 100});
    Draw(a);
    _pages.ClearUploads();
    // "bab" needs only letters that "abba" has already put on the pages.
    Draw(b);
    Draw(b);
    EXPECT_TRUE(_pages.Uploads().empty());

    // Blank pixels to fill the pages, first with large pieces, then with small ones until not even
    // 12 by 12 fits. Clearing the uploads in between keeps them from piling up.
    std::vector<uint8_t> large(size_t(2000) * 2000 * 4);
    while (_pages.Add(2000, 2000, large.data())) _pages.ClearUploads();
    while (_pages.Add(12, 12, large.data())) _pages.ClearUploads();
    TextBlock c = Make("WMQ", {500, 100});
    // Glyphs without a place are left out of this drawing instead of failing it.
    size_t inFullPages = Draw(c).size();
    EXPECT_LT(inFullPages, 3u);
    // The start of a new frame is when the cache can make room again. Then all three new glyphs
    // appear, and so do the older ones of the first block.
    _glyphs.BeginFrame();
    EXPECT_EQ(Draw(c).size(), 3u);
    EXPECT_EQ(Draw(a).size(), 4u);
}

}  // namespace
