#pragma once

namespace engine {

struct GlyphBitmap;

// Softens a glyph over so many pixels; it grows by as much on every side.
void Blur(GlyphBitmap& bitmap, float pixels);

}  // namespace engine
