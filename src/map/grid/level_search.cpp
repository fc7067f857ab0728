/*
 * Answers which cells are free, available or nearest for a level, without changing it. The
 * closest-cell searches and GetEmptyPositions share one breadth-first walk over the grid and
 * differ in the test that they pass to it. Obstructed entities hold no cells, so their blocks are
 * fetched from the service and checked apart from the cells.
 */
#include <algorithm>

#include "map/grid/level.h"
#include "map/grid/map_direction.h"
#include "map/obstructed_entities_service.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// Visits the start and then the other cells, the nearest first, until one is accepted.
template <class Accept>
std::optional<Vector2Int> SearchOutwards(Vector2Int gridSize, Vector2Int start, Accept accept) {
    // The start is tested before any check against the grid, so accept must cope with a cell
    // outside it. The callers do this through FindCell, which gives null there.
    if (accept(start)) return start;

    const CellBlock grid{{}, gridSize};
    std::vector<uint8_t> visited(static_cast<size_t>(gridSize.X) * gridSize.Y);
    auto isVisited = [&](Vector2Int cell) -> uint8_t& { return visited[cell.X * gridSize.Y + cell.Y]; };
    if (grid.Contains(start)) isVisited(start) = true;
    std::vector<Vector2Int> queue;
    // One more than the grid has cells, because a start outside the grid is queued too.
    queue.reserve(visited.size() + 1);
    queue.push_back(start);

    for (size_t next = 0; next < queue.size(); ++next) {
        for (Vector2Int offset : kNeighborOffsets) {
            Vector2Int cell = queue[next] + offset;
            // Rejected cells are still queued further down, so the walk passes through occupied or
            // locked cells instead of stopping at them.
            if (!grid.Contains(cell) || isVisited(cell)) continue;
            if (accept(cell)) return cell;
            // Marked when queued and not when taken out, so a cell that borders several queued
            // ones enters the queue once.
            isVisited(cell) = true;
            queue.push_back(cell);
        }
    }
    return std::nullopt;
}

bool IsListed(CellList cells, Vector2Int cell) { return std::ranges::find(cells, cell) != cells.end(); }

bool IsCovered(std::span<const CellBlock> blocks, Vector2Int cell) {
    return std::ranges::any_of(blocks, [cell](const CellBlock& block) { return block.Contains(cell); });
}

bool CanGiveWay(const GameEntity& entity) { return entity.IsOneCell() && IsEntityMovable(entity); }

}  // namespace

std::optional<Vector2Int> Level::GetClosestEmptyCellIndex(Vector2Int start, CellList ignored, Vector2Int size) const {
    size = AtLeastOneCell(size);
    // A start outside the grid moves to the nearest edge: in a 5 by 6 grid {-2, 9} becomes {0, 5}.
    // The other searches don't do this.
    start = {std::clamp(start.X, 0, _size.X - 1), std::clamp(start.Y, 0, _size.Y - 1)};
    std::vector<CellBlock> waitedFor = _obstructed.GetBlocks();
    auto isEmpty = [&](Vector2Int position) {
        const LevelCell* cell = FindCell(position);
        // A cell without an object still counts as taken if it lies in the block of an obstructed
        // entity.
        return cell && !cell->MapObject() && cell->IsOpen() && !IsCovered(waitedFor, position) &&
               !IsListed(ignored, position);
    };
    // The result is the lowest corner of the block. A block that reaches over the edge fails,
    // because FindCell gives null there.
    return SearchOutwards(_size, start, [&](Vector2Int origin) { return CellBlock{origin, size}.All(isEmpty); });
}

std::optional<Vector2Int> Level::GetClosestAvailableCellIndex(Vector2Int start, CellList ignored) const {
    return GetClosestCellIndex(start, ignored, [](const LevelCell& cell) {
        // An object that isn't an entity rules the cell out; an entity must be movable and one
        // cell in size.
        return cell.IsOpen() && (!cell.MapObject() || (cell.Entity() && CanGiveWay(*cell.Entity())));
    });
}

std::optional<Vector2Int> Level::GetClosestCellIndex(Vector2Int start, CellList ignored,
                                                     FunctionRef<bool(const LevelCell&)> filter) const {
    return SearchOutwards(_size, start, [&](Vector2Int position) {
        const LevelCell* cell = FindCell(position);
        return cell && !IsListed(ignored, position) && filter(*cell);
    });
}

std::vector<Vector2Int> Level::GetAvailableNeighborCellIndexes(Vector2Int cell, CellList ignored) const {
    std::vector<Vector2Int> neighbors;
    for (Vector2Int offset : kNeighborOffsets) {
        const LevelCell* neighbor = FindCell(cell + offset);
        if (!neighbor || !neighbor->IsOpen() || IsListed(ignored, cell + offset)) continue;
        if (!neighbor->Entity() || CanGiveWay(*neighbor->Entity())) neighbors.push_back(cell + offset);
    }
    return neighbors;
}

std::vector<Vector2Int> Level::GetEmptyPositions(Vector2Int start, Vector2Int size, CellList ignored,
                                                 int positionCount) const {
    std::vector<CellBlock> waitedFor = _obstructed.GetBlocks();
    std::vector<Vector2Int> found;
    auto isUsable = [&](Vector2Int position) {
        const LevelCell* cell = FindCell(position);
        if (!cell || !cell->IsOpen()) return false;
        // Ignored cells and the blocks of obstructed entities count as free here, even with an
        // object on them. In GetClosestEmptyCellIndex both rule a cell out.
        bool isFree = !cell->MapObject() || IsListed(ignored, position) || IsCovered(waitedFor, position);
        return isFree && !IsListed(found, position);
    };
    SearchOutwards(_size, start, [&](Vector2Int origin) {
        if (!CellBlock{origin, size}.All(isUsable)) return false;
        found.push_back(origin);
        // Accepting ends the walk, so true is returned only once the count is reached. If the grid
        // runs out first, the list is shorter.
        return std::ssize(found) == positionCount;
    });
    return found;
}

int Level::AvailableCellCount() const { return static_cast<int>(std::ranges::count_if(_cells, &LevelCell::IsOpen)); }

// Uses the same test as GetClosestEmptyCellIndex, but without ignored cells.
int Level::EmptyCellCount() const {
    std::vector<CellBlock> waitedFor = _obstructed.GetBlocks();
    return static_cast<int>(std::ranges::count_if(_cells, [&](const LevelCell& cell) {
        return cell.IsOpen() && !cell.MapObject() && !IsCovered(waitedFor, cell.Position());
    }));
}

}  // namespace game
