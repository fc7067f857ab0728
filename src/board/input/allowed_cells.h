#pragma once

#include <algorithm>
#include <vector>

#include "map/grid/cell_block.h"

namespace game {

// The cells that a limiter allows the player. If the list is empty, all cells are allowed.
class AllowedCells {
public:
    AllowedCells() = default;
    explicit AllowedCells(CellList cells) : _cells(cells.begin(), cells.end()) {}

    CellList Cells() const { return _cells; }
    bool Allows(engine::Vector2Int cell) const {
        return _cells.empty() || std::ranges::find(_cells, cell) != _cells.end();
    }

private:
    std::vector<engine::Vector2Int> _cells;
};

}  // namespace game
