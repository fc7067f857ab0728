#pragma once

#include <cstdint>
#include <filesystem>
#include <vector>

#include "engine/math/vector.h"
#include "engine/render/texture_pages.h"

// For each drawing, the build makes one file: a line with its size and with the opaque pixels of the smallest level,
// then the sheet at every level of a page, finest first. Each level is a zstd frame of premultiplied pixels.
namespace engine {

// A sheet is a picture with an empty border. Its size is a whole number of pixels even in the smallest level, so that
// no level shows parts of its neighbours.
inline constexpr int kSheetStep = 1 << (kPageLevels - 1);
inline constexpr int kSheetRim = kSheetStep / 2;
constexpr int SheetSide(int pixels) { return (pixels + 2 * kSheetRim + kSheetStep - 1) / kSheetStep * kSheetStep; }

constexpr size_t SheetBytes(Vector2Int size, int level) { return size_t(size.X >> level) * (size.Y >> level) * 4; }

// Reads the levels from `firstLevel` on, one after the other. Throws std::runtime_error if the file is missing or
// damaged.
std::vector<uint8_t> ReadSheet(const std::filesystem::path& file, Vector2Int size, int firstLevel);

}  // namespace engine
