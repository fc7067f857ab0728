#pragma once

#include <cstdint>
#include <filesystem>
#include <vector>

#include "engine/math/vector.h"
#include "engine/render/texture_pages.h"

// The build makes one file of each drawing: a line of its measures and of what the smallest level covers, then its
// sheet at every level of a page, finest first, each as one zstd frame of premultiplied pixels.
namespace engine {

// A sheet is a picture with a rim, in whole pixels of the smallest level, so that no level shows its neighbours.
inline constexpr int kSheetStep = 1 << (kPageLevels - 1);
inline constexpr int kSheetRim = kSheetStep / 2;
constexpr int SheetSide(int pixels) { return (pixels + 2 * kSheetRim + kSheetStep - 1) / kSheetStep * kSheetStep; }

constexpr size_t SheetBytes(Vector2Int size, int level) { return size_t(size.X >> level) * (size.Y >> level) * 4; }

// The levels from `firstLevel` on, one after the other. Throws std::runtime_error if the file is missing or damaged.
std::vector<uint8_t> ReadSheet(const std::filesystem::path& file, Vector2Int size, int firstLevel);

}  // namespace engine
