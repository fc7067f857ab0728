/*
 * Unpacks one level of a texture page through a buffer of 32 rows, which is handed to the caller
 * each time it is full.
 */
#include "engine/render/page_reader.h"

#include <zstd.h>

#include <memory>
#include <stdexcept>
#include <vector>

#include "engine/files/files.h"
#include "engine/render/texture_pages.h"

namespace engine {

void ReadPage(const std::filesystem::path& page, int level, FunctionRef<void(const PageStrip&)> take) {
    constexpr int kRows = 32;
    // The smallest level must also divide into whole strips, because each strip has to fill the
    // buffer.
    static_assert((kPageSize >> (kPageLevels - 1)) % kRows == 0);
    const std::filesystem::path file = LevelFileOf(page, level);
    const std::string packed = ReadFile(file).value_or("");
    std::unique_ptr<ZSTD_DCtx, decltype(&ZSTD_freeDCtx)> context(ZSTD_createDCtx(), ZSTD_freeDCtx);
    ZSTD_inBuffer in{packed.data(), packed.size(), 0};
    const int size = kPageSize >> level;
    std::vector<uint8_t> pixels(size_t(size) * kRows * 4);
    for (int top = 0; top < size; top += kRows) {
        ZSTD_outBuffer out{pixels.data(), pixels.size(), 0};
        while (out.pos < out.size) {
            size_t done = in.pos + out.pos;
            // The decoder may take input without giving output, or the reverse, so only a call
            // that moves neither position means that the data has ended too early. Strips before
            // the damage have already been handed over.
            if (ZSTD_isError(ZSTD_decompressStream(context.get(), &out, &in)) || in.pos + out.pos == done)
                throw std::runtime_error("The texture page " + file.string() +
                                         " is missing or damaged: build the target \"art\"");
        }
        // The next strip overwrites these pixels, so `take` must use or copy them at once.
        take({top, size, kRows, pixels.data()});
    }
}

}  // namespace engine
