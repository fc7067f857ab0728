#pragma once

#include <array>
#include <cstdint>
#include <optional>

#include "engine/math/vector.h"
#include "engine/render/texture_pages.h"

namespace engine {

// The places that are taken on a texture page. Unlike with RectPacker, places can be freed. For that it uses a grid;
// the finer it is, the fuller the pages get.
class PageRoom {
public:
    // The upper left corner of the highest free place. Empty when there is none. All in pixels.
    std::optional<Vector2Int> Take(Vector2Int size);
    void GiveBack(Vector2Int corner, Vector2Int size) { Flip(corner, size); }

private:
    static constexpr int kColumns = 128, kRows = 256;
    static constexpr Vector2Int kCell{kPageSize / kColumns, kPageSize / kRows};
    static constexpr Vector2Int CellsOf(Vector2Int size) {
        return {(size.X + kCell.X - 1) / kCell.X, (size.Y + kCell.Y - 1) / kCell.Y};
    }

    // One bit for each column, starting with the lowest bit.
    struct Row {
        uint64_t Left = 0, Right = 0;

        bool IsEmpty() const { return (Left | Right) == 0; }
        Row operator&(Row other) const { return {Left & other.Left, Right & other.Right}; }
        // `columns` must be below 64.
        Row operator>>(int columns) const { return {Left >> columns | Right << (63 - columns) << 1, Right >> columns}; }
    };

    static Row Columns(int first, int count);
    Row GapsIn(int row, int width) const;
    void Flip(Vector2Int corner, Vector2Int size);

    std::array<Row, kRows> _taken{};
};

}  // namespace engine
