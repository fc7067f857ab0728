/*
 * Finds and marks free rectangles in a grid of bits, where a set bit in _taken is a used cell.
 * Take combines the gaps of neighbouring rows, and Flip marks the result.
 */
#include "engine/render/page_room.h"

#include <algorithm>
#include <bit>

namespace engine {

PageRoom::Row PageRoom::Columns(int first, int count) {
    Row row;
    for (int column = first; column < first + count; ++column)
        (column < 64 ? row.Left : row.Right) |= uint64_t{1} << (column % 64);
    return row;
}

// The columns where a gap of this width begins.
PageRoom::Row PageRoom::GapsIn(int row, int width) const {
    Row gaps{~_taken[row].Left, ~_taken[row].Right};
    for (int run = 1; run < width && !gaps.IsEmpty();) {
        // Joins two runs of free cells, which must touch, so `more` cannot exceed `run`. Width 5
        // is reached through 1, 2, 4 and 5.
        const int more = std::min({run, width - run, 63});
        gaps = gaps & gaps >> more;
        run += more;
    }
    return gaps;
}

std::optional<Vector2Int> PageRoom::Take(Vector2Int size) {
    const auto [width, height] = CellsOf(size);
    // From the lowest row up. If a row closes the gap, no place that contains this row can fit.
    for (int top = 0, row = 0; top + height <= kRows; top = row + 1) {
        row = top + height - 1;
        Row gaps = GapsIn(row, width);
        while (!gaps.IsEmpty() && row > top) gaps = gaps & GapsIn(--row, width);
        if (gaps.IsEmpty()) continue;
        const int column = gaps.Left ? std::countr_zero(gaps.Left) : 64 + std::countr_zero(gaps.Right);
        const Vector2Int corner{column * kCell.X, top * kCell.Y};
        Flip(corner, size);
        return corner;
    }
    return std::nullopt;
}

// Takes free cells and frees taken ones, so a place must be given back exactly once, with the
// corner and size it was taken with.
void PageRoom::Flip(Vector2Int corner, Vector2Int size) {
    const auto [width, height] = CellsOf(size);
    const Row cells = Columns(corner.X / kCell.X, width);
    for (int i = corner.Y / kCell.Y; i < corner.Y / kCell.Y + height; ++i)
        _taken[i] = {_taken[i].Left ^ cells.Left, _taken[i].Right ^ cells.Right};
}

}  // namespace engine
