/*
 * Keeps the place of each drawn glyph on the texture pages, by font, glyph and rounded size,
 * outline and blur. Get rasterises a glyph that it doesn't know and copies it to a page. Without
 * room it returns an empty picture and sets _full, and the next BeginFrame resets the pages. Get
 * drops the stored pictures once the pages' generation has changed.
 */
#include "engine/text/glyph_cache.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/text/font.h"

namespace engine {
namespace {

// Sizes are rounded to these fractions of a pixel.
constexpr float kSizeSteps = 2;
constexpr float kWidthSteps = 4;

// 1.3 pixels become step 5, which is 1.25 pixels. Widths above 63.75 pixels are cut to that.
uint8_t WidthStep(float pixels) { return static_cast<uint8_t>(std::clamp(pixels * kWidthSteps + 0.5f, 0.0f, 255.0f)); }

}  // namespace

// The numbers fill separate bits. The product spreads them upwards, and the shift mixes the high
// half back into the low one.
size_t GlyphCache::KeyHash::operator()(const Key& key) const {
    uint64_t bits = uint64_t{key.Glyph} << 32 | uint64_t{key.Size} << 16 | uint64_t{key.Outline} << 8 | key.Blur;
    bits ^= reinterpret_cast<uintptr_t>(key.Font);
    bits *= 0x9E3779B97F4A7C15ull;
    return bits ^ bits >> 32;
}

void GlyphCache::BeginFrame() {
    if (!_full) return;
    _full = false;
    _pages.Reset();
}

GlyphPicture GlyphCache::Get(const Font& font, uint32_t glyph, float pixelSize, float outline, float blur) {
    if (std::exchange(_generation, Generation()) != Generation()) _pictures.clear();
    Key key{&font, glyph, static_cast<uint16_t>(std::lround(pixelSize * kSizeSteps)), WidthStep(outline),
            WidthStep(blur)};
    // Stores an empty picture first. It stays for blanks and for glyphs without room, so they
    // aren't rasterised again before the pages change.
    auto [found, isNew] = _pictures.try_emplace(key);
    if (!isNew) return found->second;
    // Uses the rounded values of the key, so the picture doesn't depend on which size came first:
    // 20.3 pixels give 41 steps and are drawn at 20.5.
    GlyphBitmap bitmap =
        font.Rasterise(glyph, key.Size / kSizeSteps, key.Outline / kWidthSteps, key.Blur / kWidthSteps);
    if (bitmap.Coverage.empty()) return {};
    std::vector<uint8_t> pixels;
    pixels.reserve(bitmap.Coverage.size() * 4);
    for (uint8_t coverage : bitmap.Coverage) pixels.insert(pixels.end(), 4, coverage);
    auto place = _pages.Add(bitmap.Width, bitmap.Height, pixels.data());
    if (!place) {
        // The caller collects the frame again with empty pages.
        _full = true;
        return {};
    }
    return found->second = {static_cast<uint8_t>(place->Page),    static_cast<uint16_t>(place->X),
                            static_cast<uint16_t>(place->Y),      static_cast<uint16_t>(bitmap.Width),
                            static_cast<uint16_t>(bitmap.Height), static_cast<int16_t>(bitmap.Left),
                            static_cast<int16_t>(bitmap.Top)};
}

}  // namespace engine
