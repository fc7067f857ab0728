/*
 * Unpacks the levels of one drawing's sheet, back to back, into a single buffer. An absent file, a
 * broken frame and a wrong pixel count all end in the same exception.
 */
#include "engine/render/art_file.h"

#include <zstd.h>

#include <stdexcept>

#include "engine/files/files.h"

namespace engine {

std::vector<uint8_t> ReadSheet(const std::filesystem::path& file, Vector2Int size, int firstLevel) {
    auto require = [&file](bool isSound) {
        if (!isSound) throw std::runtime_error(file.string() + " is missing or damaged: build the target \"art\"");
    };
    const std::optional<std::string> bytes = ReadFile(file);
    require(bytes.has_value());
    std::string_view frames = *bytes;
    // Without a line break, npos + 1 wraps to 0 and nothing is cut off.
    frames.remove_prefix(frames.find('\n') + 1);
    size_t wanted = 0;
    for (int level = 0; level < kPageLevels; ++level) {
        if (level >= firstLevel) {
            wanted += SheetBytes(size, level);
            continue;
        }
        size_t skipped = ZSTD_findFrameCompressedSize(frames.data(), frames.size());
        require(!ZSTD_isError(skipped));
        frames.remove_prefix(skipped);
    }
    std::vector<uint8_t> pixels(wanted);
    // An error code is never equal to `wanted`.
    require(ZSTD_decompress(pixels.data(), wanted, frames.data(), frames.size()) == wanted);
    return pixels;
}

}  // namespace engine
