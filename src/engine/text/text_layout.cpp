#include "engine/text/text_layout.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/text/font.h"
#include "engine/text/text_style.h"

namespace engine {
namespace {

struct Line {
    size_t Begin = 0;
    size_t End = 0;  // Without the blanks at the end.
    float Width = 0;
};

bool MayBreakAfter(const TextGlyph& glyph) { return glyph.Code == ' ' || glyph.Code == '-' || glyph.Code == 0x2013; }

// Widths are fractions of the font size.
void BreakLines(const ShapedText& text, float width, std::vector<Line>& lines) {
    lines.clear();
    const auto& glyphs = text.Glyphs;
    Line line, upToBreak;
    float pen = 0;
    size_t afterBreak = 0;
    auto finish = [&](Line done, size_t next) {
        lines.push_back(done);
        line = {next, next, 0};
        afterBreak = next;
        pen = 0;
    };
    for (size_t i = 0; i < glyphs.size(); ++i) {
        const TextGlyph& glyph = glyphs[i];
        if (glyph.Code == '\n') {
            finish(line, i + 1);
            continue;
        }
        if (!glyph.Blank() && pen + glyph.Advance > width && i > line.Begin) {
            // Goes back to the last possible line break. A word that is too long is split anywhere.
            bool hasBreak = afterBreak > line.Begin;
            size_t next = hasBreak ? afterBreak : i;
            finish(hasBreak ? upToBreak : line, next);
            i = next - 1;
            continue;
        }
        pen += glyph.Advance;
        if (!glyph.Blank()) line.End = i + 1, line.Width = pen;
        if (MayBreakAfter(glyph)) afterBreak = i + 1, upToBreak = line;
    }
    lines.push_back(line);
}

const Font* FirstFont(const ShapedText& text) { return text.Glyphs.empty() ? nullptr : text.Glyphs.front().Font; }

// The height of the lines as a fraction of the font size.
float Height(const Font& font, size_t lines, float spacing) {
    return font.Ascent() + font.Descent() + static_cast<float>(lines - 1) * font.LineHeight() * spacing;
}

float Widest(const std::vector<Line>& lines) {
    float width = 0;
    for (const Line& line : lines) width = std::max(width, line.Width);
    return width;
}

// Allows for rounding errors, so that a text fits the width that was measured for it.
constexpr float kSlack = 1.0005f;

Vector2 BreakAtSize(const ShapedText& text, const TextStyle& style, float size, float width, std::vector<Line>& lines) {
    BreakLines(text, style.Wrap ? width / size * kSlack : std::numeric_limits<float>::infinity(), lines);
    return Vector2{Widest(lines), Height(*FirstFont(text), lines.size(), style.LineSpacing)} * size;
}

bool Fits(Vector2 size, Vector2 area) { return size.X <= area.X * kSlack && size.Y <= area.Y * kSlack; }

// Whether a word had to be split. That doesn't count as fitting while the text can still shrink.
bool TearsWord(const ShapedText& text, const std::vector<Line>& lines) {
    for (size_t i = 1; i < lines.size(); ++i) {
        const TextGlyph& last = text.Glyphs[lines[i].Begin - 1];
        if (last.Code != '\n' && !MayBreakAfter(last)) return true;
    }
    return false;
}

// Makes the lines narrower until they are about equally long, so that the last one isn't a single word. `width` is a
// fraction of the font size.
void BalanceLines(const ShapedText& text, float width, std::vector<Line>& lines) {
    const size_t count = lines.size();
    auto keepsLines = [&](float narrower) {
        BreakLines(text, narrower, lines);
        return lines.size() == count && !TearsWord(text, lines);
    };
    constexpr float kPrecision = 0.25f;
    float tooNarrow = width / 2, fits = width;
    while (fits - tooNarrow > kPrecision) {
        float middle = (fits + tooNarrow) / 2;
        (keepsLines(middle) ? fits : tooNarrow) = middle;
    }
    BreakLines(text, fits, lines);
}

std::vector<Line>& LineMemory() {
    static std::vector<Line> lines;
    return lines;
}

}  // namespace

Vector2 TextLayout::Measure(const ShapedText& text, const TextStyle& style, float width) {
    return FirstFont(text) ? BreakAtSize(text, style, style.Size, width, LineMemory()) : Vector2{};
}

void TextLayout::Arrange(const ShapedText& text, const TextStyle& style, Vector2 area) {
    Places.clear();
    Size = style.Size;
    TextSize = {};
    const Font* font = FirstFont(text);
    if (!font) return;

    std::vector<Line>& lines = LineMemory();
    auto tryOut = [&](float size) {
        TextSize = BreakAtSize(text, style, size, area.X, lines);
        return Fits(TextSize, area) && !TearsWord(text, lines);
    };
    if (!tryOut(Size) && style.SmallestSize > 0 && style.SmallestSize < Size) {
        // A binary search finds the largest size that fits.
        float fits = style.SmallestSize, tooLarge = Size;
        while (tooLarge - fits > 0.01f * Size) {
            float middle = (fits + tooLarge) / 2;
            (tryOut(middle) ? fits : tooLarge) = middle;
        }
        Size = fits;
        tryOut(Size);
    }
    if (style.Wrap && lines.size() > 1) {
        BalanceLines(text, area.X / Size * kSlack, lines);
        TextSize.X = Widest(lines) * Size;
    }

    float top = area.Y;
    if (style.Anchor == TextAnchor::Middle) top = (area.Y + TextSize.Y) / 2;
    if (style.Anchor == TextAnchor::Bottom) top = TextSize.Y;
    float baseline = top - font->Ascent() * Size;
    for (const Line& line : lines) {
        float free = area.X - line.Width * Size;
        float pen = style.Align == TextAlign::Left ? 0 : style.Align == TextAlign::Right ? free : free / 2;
        for (size_t i = line.Begin; i < line.End; ++i) {
            const TextGlyph& glyph = text.Glyphs[i];
            Places.push_back({static_cast<uint32_t>(i), {pen + glyph.X * Size, baseline + glyph.Y * Size}});
            pen += glyph.Advance * Size;
        }
        baseline -= font->LineHeight() * style.LineSpacing * Size;
    }
}

}  // namespace engine
