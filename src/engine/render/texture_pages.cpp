/*
 * Finds places for pictures on the running pages and queues their bytes until the renderer has
 * sent them. Reset starts with empty pages and raises the generation, which tells the renderer
 * that its kept frame is out of date.
 */
#include "engine/render/texture_pages.h"

#include <algorithm>

namespace engine {

RunningPages::RunningPages(int size) { Resize(size); }

void RunningPages::Resize(int size) {
    _size = size;
    Reset();
}

void RunningPages::AddBuiltIns() {
    // On an empty page, the first rectangle is placed in the corner and the next one beside it.
    constexpr int kWidth = kMissingX + kMissingSize;
    std::vector<uint8_t> pixels(size_t(kWidth) * kMissingSize * 4);
    for (int y = 0; y < kMissingSize; ++y)
        for (int x = 0; x < kWidth; ++x) {
            uint8_t* pixel = &pixels[(size_t(y) * kWidth + x) * 4];
            if (x < kWhiteSize && y < kWhiteSize) std::fill_n(pixel, 4, uint8_t{255});
            if (x < kMissingX) continue;
            // Squares of 16 pixels: 20 to the right and 5 down gives 1 + 0, which is odd and
            // therefore black.
            bool magenta = ((x - kMissingX) / 16 + y / 16) % 2 == 0;
            pixel[0] = pixel[2] = magenta ? 255 : 0;
            pixel[3] = 255;
        }
    Add(kWidth, kMissingSize, pixels.data());
}

std::optional<RunningPages::Place> RunningPages::Add(int width, int height, const uint8_t* pixels) {
    for (int page = 0; page < kRunningPages; ++page) {
        // One transparent pixel between neighbours, since pictures are smoothed when drawn.
        auto position = _packers[page].Add(width + 1, height + 1);
        if (!position) continue;
        // Stores an offset and not a pointer, since _bytes may move when it grows.
        Upload upload{{page, position->X, position->Y}, width, height, _bytes.size()};
        _bytes.insert(_bytes.end(), pixels, pixels + size_t(width) * height * 4);
        _uploads.push_back(upload);
        return upload.Where;
    }
    return std::nullopt;
}

void RunningPages::Reset() {
    ++_generation;
    ClearUploads();
    _packers.clear();
    for (int page = 0; page < kRunningPages; ++page) _packers.emplace_back(_size, _size);
    // Has to be the first Add on the new pages, because SpriteLibrary expects the built-in
    // pictures at fixed positions.
    AddBuiltIns();
}

void RunningPages::ClearUploads() {
    // Uploads hold offsets into _bytes, so both are emptied together.
    _uploads.clear();
    _bytes.clear();
}

}  // namespace engine
