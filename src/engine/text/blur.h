#pragma once

namespace engine {

struct GlyphBitmap;

// Blurs a glyph over this many pixels. It grows by as many on every side.
void Blur(GlyphBitmap& bitmap, float pixels);

}  // namespace engine
