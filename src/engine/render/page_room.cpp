#include "engine/render/page_room.h"

#include <bit>

namespace engine {

std::optional<Vector2Int> PageRoom::Take(Vector2Int size) {
    const auto [width, height] = CellsOf(size);
    for (int top = 0; top + height <= kRows; ++top) {
        uint64_t starts = ~uint64_t{0};
        for (int row = top; row < top + height && starts; ++row) starts &= ~_rows[row];
        for (int run = 1; run < width && starts; ++run) starts &= starts >> 1;
        if (!starts) continue;
        Vector2Int corner{std::countr_zero(starts) * kCell.X, top * kCell.Y};
        Flip(corner, size);
        return corner;
    }
    return std::nullopt;
}

void PageRoom::Flip(Vector2Int corner, Vector2Int size) {
    const auto [width, height] = CellsOf(size);
    const uint64_t cells = ~uint64_t{0} >> (kColumns - width) << (corner.X / kCell.X);
    for (int row = 0; row < height; ++row) _rows[corner.Y / kCell.Y + row] ^= cells;
}

}  // namespace engine
