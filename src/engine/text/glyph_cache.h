#pragma once

#include <cstdint>
#include <unordered_map>

#include "engine/render/texture_pages.h"

namespace engine {

class Font;

// A glyph drawn for one size on the shared texture pages. Lengths in pixels.
struct GlyphPicture {
    uint8_t Page = 0;
    uint16_t X = 0;
    uint16_t Y = 0;
    uint16_t Width = 0;
    uint16_t Height = 0;
    int16_t Left = 0;  // From the pen to the left edge.
    int16_t Top = 0;   // From the baseline up to the upper edge.
};

class GlyphCache {
public:
    explicit GlyphCache(RunningPages& pages) : _pages(pages), _generation(pages.Generation()) {}

    // Frees all pages if the last frame found no room.
    void BeginFrame();
    // Whether some glyphs have been left out since then for lack of room.
    bool IsFull() const { return _full; }
    // Changes when all pictures that were returned so far have become invalid.
    uint32_t Generation() const { return _pages.Generation(); }
    GlyphPicture Get(const Font& font, uint32_t glyph, float pixelSize, float outline = 0, float blur = 0);

private:
    struct Key {
        const engine::Font* Font;
        uint32_t Glyph;
        uint16_t Size;
        uint8_t Outline;
        uint8_t Blur;
        bool operator==(const Key&) const = default;
    };
    struct KeyHash {
        size_t operator()(const Key& key) const;
    };

    RunningPages& _pages;
    std::unordered_map<Key, GlyphPicture, KeyHash> _pictures;
    uint32_t _generation;  // of the pages that the pictures lie on
    bool _full = false;
};

}  // namespace engine
