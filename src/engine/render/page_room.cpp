#include "engine/render/page_room.h"

#include <bit>

namespace engine {

std::optional<Vector2Int> PageRoom::Take(Vector2Int size) {
    const int width = CellsOf(size.X), height = CellsOf(size.Y);
    for (int top = 0; top + height <= kCells; ++top) {
        uint64_t starts = ~uint64_t{0};
        for (int row = top; row < top + height && starts; ++row) starts &= ~_rows[row];
        for (int run = 1; run < width && starts; ++run) starts &= starts >> 1;
        if (!starts) continue;
        Vector2Int corner{std::countr_zero(starts) * kCell, top * kCell};
        Flip(corner, size);
        return corner;
    }
    return std::nullopt;
}

bool PageRoom::IsHalfFree() const {
    int taken = 0;
    for (uint64_t row : _rows) taken += std::popcount(row);
    return 2 * taken <= kCells * kCells;
}

void PageRoom::Flip(Vector2Int corner, Vector2Int size) {
    const uint64_t cells = ~uint64_t{0} >> (kCells - CellsOf(size.X)) << (corner.X / kCell);
    for (int row = 0; row < CellsOf(size.Y); ++row) _rows[corner.Y / kCell + row] ^= cells;
}

}  // namespace engine
