/*
 * Softens a glyph by replacing its coverage with running means along the rows, then the columns,
 * twice over. Blur first copies the glyph into a larger bitmap so that the coverage has room to
 * spread, and moves Left and Top by the same margin to keep the glyph in place.
 */
#include "engine/text/blur.h"

#include <algorithm>
#include <cmath>

#include "engine/text/font.h"

namespace engine {
namespace {

// Replaces each value of a row or column by the mean of its neighbourhood.
void Average(uint8_t* values, int count, int step, int radius, std::vector<uint8_t>& copy) {
    copy.resize(static_cast<size_t>(count));
    // The sum still needs old values after their places are overwritten.
    for (int i = 0; i < count; ++i) copy[i] = values[i * step];
    int sum = 0, width = 2 * radius + 1;
    // Values beyond the ends count as 0, but the divisor stays the full width: with radius 1, the
    // values 90, 0, 0 become 30, 30, 0.
    for (int i = 0; i < std::min(radius, count); ++i) sum += copy[i];
    for (int i = 0; i < count; ++i) {
        if (i + radius < count) sum += copy[i + radius];
        if (i - radius - 1 >= 0) sum -= copy[i - radius - 1];
        values[i * step] = static_cast<uint8_t>(sum / width);
    }
}

}  // namespace

void Blur(GlyphBitmap& bitmap, float pixels) {
    // Two averages look almost like a soft, round blur.
    constexpr int kPasses = 2;
    // Each pass spreads coverage by one radius, so 3 pixels give radius 2 and margin 4.
    int radius = std::max(1, static_cast<int>(std::lround(pixels / kPasses)));
    int margin = radius * kPasses;
    GlyphBitmap soft{
        bitmap.Width + 2 * margin, bitmap.Height + 2 * margin, bitmap.Left - margin, bitmap.Top + margin, {}};
    soft.Coverage.resize(size_t(soft.Width) * soft.Height);
    for (int y = 0; y < bitmap.Height; ++y)
        std::copy_n(&bitmap.Coverage[size_t(y) * bitmap.Width], bitmap.Width,
                    &soft.Coverage[size_t(y + margin) * soft.Width + margin]);
    std::vector<uint8_t> copy;
    for (int pass = 0; pass < kPasses; ++pass) {
        for (int y = 0; y < soft.Height; ++y)
            Average(&soft.Coverage[size_t(y) * soft.Width], soft.Width, 1, radius, copy);
        for (int x = 0; x < soft.Width; ++x) Average(&soft.Coverage[x], soft.Height, soft.Width, radius, copy);
    }
    bitmap = std::move(soft);
}

}  // namespace engine
