#pragma once

#include <array>
#include <cstdint>
#include <optional>

#include "engine/math/vector.h"
#include "engine/render/texture_pages.h"

namespace engine {

// What is taken of one texture page. Unlike RectPacker it takes places back, and pays for that with a coarse grid.
class PageRoom {
public:
    // The upper left corner of the highest free place; none when there is none. All in pixels.
    std::optional<Vector2Int> Take(Vector2Int size);
    void GiveBack(Vector2Int corner, Vector2Int size) { Flip(corner, size); }

private:
    static constexpr int kColumns = 64, kRows = 128;
    static constexpr Vector2Int kCell{kPageSize / kColumns, kPageSize / kRows};
    static constexpr Vector2Int CellsOf(Vector2Int size) {
        return {(size.X + kCell.X - 1) / kCell.X, (size.Y + kCell.Y - 1) / kCell.Y};
    }

    void Flip(Vector2Int corner, Vector2Int size);

    std::array<uint64_t, kRows> _rows{};  // a bit for each cell that is taken
};

}  // namespace engine
