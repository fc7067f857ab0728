#pragma once

#include <bit>
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/render/rect_packer.h"

namespace engine {

// All visible pictures and letters are on the pages of one texture array, so that a whole frame needs only one texture.
inline constexpr int kPageSize = 2048;
// Each page also has versions of half, quarter and eighth size, for zooming out.
inline constexpr int kPageLevels = 4;
// The first pages are for pictures that are made at run time. The pages of art follow.
inline constexpr int kRunningPages = 1;

// A small screen never needs the art's finest level. Without it, the pages are half as wide and use a quarter of the
// memory.
constexpr int PageSizeFor(Vector2Int screen) { return screen.Y <= 1100 ? kPageSize / 2 : kPageSize; }

// Built-in pictures at fixed positions of the first page.
inline constexpr int kWhiteSize = 8;
inline constexpr int kMissingX = 16;
inline constexpr int kMissingSize = 64;

// The pages for pictures that are made at run time, such as letters.
class RunningPages {
public:
    struct Place {
        int Page = 0;
        int X = 0;
        int Y = 0;
    };
    struct Upload {
        Place Where;
        int Width = 0;
        int Height = 0;
        size_t FirstByte = 0;
    };

    explicit RunningPages(int size = kPageSize);

    // Width and height of each page on the graphics card. Resizing frees all places.
    int Size() const { return _size; }
    // The finest level of the art that fits their size.
    int FirstLevel() const { return std::countr_zero(static_cast<unsigned>(kPageSize / _size)); }
    void Resize(int size);

    // Copies premultiplied pixels to a page. Empty when all pages are full.
    std::optional<Place> Add(int width, int height, const uint8_t* pixels);
    // Frees all places at once. To keep a place, compare the generation before using it again.
    void Reset();
    uint32_t Generation() const { return _generation; }

    // The pixels that must be sent to the graphics card before the next draw call.
    const std::vector<Upload>& Uploads() const { return _uploads; }
    const uint8_t* Bytes(const Upload& upload) const { return &_bytes[upload.FirstByte]; }
    void ClearUploads();

private:
    void AddBuiltIns();

    int _size;
    std::vector<RectPacker> _packers;
    std::vector<Upload> _uploads;
    std::vector<uint8_t> _bytes;
    uint32_t _generation = 0;
};

}  // namespace engine
