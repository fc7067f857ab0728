/*
 * Plans a sort without changing the map: which cells to fill, which item goes to each, and where
 * an entity in the way goes. The three steps share one list and depend on their order. FindCells
 * supplies as many cells as there are items, AssignItems sets the item of each place, and MakeRoom
 * looks at the filled places to choose the swap cells.
 */
#include "board/sorting/entity_sorting_utilities.h"

#include <algorithm>
#include <deque>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

std::vector<SortingData> EntitySortingUtilities::GetSortingPositions(const GameEntity& target,
                                                                     const Entities& items) const {
    std::vector<SortingData> plan;
    for (Vector2Int cell : FindCells(target.Position(), items.size())) plan.push_back({nullptr, cell});
    AssignItems(plan, items);
    MakeRoom(plan, items);
    return plan;
}

std::vector<Vector2Int> EntitySortingUtilities::FindCells(Vector2Int target, size_t count) const {
    // The target's cell counts as seen from the start, so it is never given to an item.
    std::vector<Vector2Int> found, seen{target};
    std::deque<Vector2Int> queue{target};
    auto take = [&](Vector2Int position) {
        seen.push_back(position);
        const LevelCell& cell = _map.GetCell(position);
        bool isReserved = cell.MapObject() && !cell.Entity();  // reserved for a super worker who is busy there
        // A reserved cell is neither used nor searched from. The count is tested here as well,
        // because one step may offer several neighbors: with 2 of 3 cells found, only the first
        // free neighbor is taken.
        if (isReserved || found.size() == count) return;
        found.push_back(position);
        queue.push_back(position);
    };

    while (found.size() < count) {
        if (!queue.empty()) {
            for (Vector2Int neighbor : _map.GetAvailableNeighborCellIndexes(queue.front(), seen)) take(neighbor);
            queue.pop_front();
        } else if (std::optional<Vector2Int> elsewhere = _map.GetClosestAvailableCellIndex(target, seen)) {
            // The cells that can be reached from the target are used up, so the search goes on
            // from a cell elsewhere and then spreads to its neighbors. If that cell is reserved,
            // it is now marked as seen, and the next round looks for another.
            take(*elsewhere);
        } else {
            LogError("[SORTING] Can't find available cell outside of current sector");
            throw std::logic_error("The level has too few cells for the sort.");
        }
    }
    return found;
}

void EntitySortingUtilities::AssignItems(std::vector<SortingData>& plan, const Entities& items) const {
    for (const EntityPtr& item : items) {
        auto isHome = [&](const SortingData& place) {
            return !place.Entity && place.TargetPosition == item->Position();
        };
        auto isUnclaimed = [&](const SortingData& place) {
            return !place.Entity && std::ranges::count(items, place.TargetPosition, &GameEntity::Position) == 0;
        };
        // An item that already stands on a planned cell keeps it, and the others take only cells
        // where no item stands. With cells A and B planned, one item on B and one far away, the
        // first stays on B and the second gets A, whichever comes first in the list.
        auto place = std::ranges::find_if(plan, isHome);
        if (place == plan.end()) place = std::ranges::find_if(plan, isUnclaimed);
        if (place == plan.end()) {
            LogError(Format("[SORTING] Can't find position for entity {0}", *item));
        } else {
            place->Entity = item;
        }
    }
}

void EntitySortingUtilities::MakeRoom(std::vector<SortingData>& plan, const Entities& items) const {
    std::vector<Vector2Int> promised;
    // All planned cells are promised from the start, so an entity in the way isn't sent to a cell
    // that an item is about to take.
    for (const SortingData& place : plan) promised.push_back(place.TargetPosition);
    for (SortingData& place : plan) {
        // An entity that only waits for the cell goes on waiting.
        GameEntity* occupant = _map.GetCell(place.TargetPosition).Entity();
        // An occupant that is sorted as well gets no swap cell, because it has a place of its own
        // in the plan.
        if (!place.Entity || !occupant || std::ranges::count(items, occupant->Shared()) > 0) continue;
        place.SwapPosition =
            _map.GetClosestEmptyCellIndex(place.TargetPosition, promised).value_or(place.Entity->Position());
        // Keeps two entities from being sent to the same cell.
        promised.push_back(*place.SwapPosition);
    }
}

}  // namespace game
