/*
 * Looks up cells and area data in a layout, with errors that carry its Id, and can transpose the
 * grid.
 */
#include "map/levels/level_config.h"

#include <algorithm>

#include "engine/strings/format.h"

namespace game {

using namespace engine;

const LevelConfig::Cell& LevelConfig::GetCell(Vector2Int cell) const {
    // X picks the row and Y the place within it. X has to be tested first, because the test of Y
    // already indexes Cells with it.
    if (cell.X < 0 || cell.X >= std::ssize(Cells) || cell.Y < 0 || cell.Y >= std::ssize(Cells[cell.X].Cells)) {
        throw std::out_of_range(Format("The layout '{0}' has no cell {1}:{2}", Id, cell.X, cell.Y));
    }
    return Cells[cell.X].Cells[cell.Y];
}

const LevelConfig::AreaData& LevelConfig::GetAreaData(int areaIndex) const {
    auto found = std::ranges::find(Areas, areaIndex, &AreaData::AreaIndex);
    if (found == Areas.end())
        throw std::out_of_range(Format("The layout '{0}' has no data for area {1}", Id, areaIndex));
    return *found;
}

void LevelConfig::RotateLeft() {
    // Works on a copy, because GetCell still has to read the old cells. In a layout of 2 rows by 3
    // columns, GetCell({2, 0}) throws and Cells stays as it was.
    std::vector<CellsRow> turned = Cells;
    for (int row = 0; row < std::ssize(turned); ++row) {
        for (int column = 0; column < std::ssize(turned[row].Cells); ++column) {
            Cell& cell = turned[row].Cells[column] = GetCell({column, row});
            cell.BlockDirections = BlockDirections::None;
            cell.SelfDestroyOnCellCleared = {};
        }
    }
    Cells = std::move(turned);
}

}  // namespace game
