/*
 * Reserves cells for rewards without placing anything on the map. Every unit gets its own block of
 * cells, and a shared list of taken cells keeps the units apart. The result holds the reservations
 * and tells whether some unit found no room.
 */
#include "map/positioning_utility.h"

#include <algorithm>

#include "board/entities/create_entities_behaviour.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/rewards/reward_entry.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

namespace {

// Whether the block will be free when the source on its origin is gone.
bool FitsInPlaceOfSource(CellBlock block, const IEntityMap& map, CellList taken) {
    const IMapObject* source = map.GetObjectOnCell(block.Origin);
    return block.All([&](Vector2Int cell) {
        if (!map.IsCellExist(cell) || std::ranges::count(taken, cell) > 0) return false;
        const IMapObject* object = map.GetObjectOnCell(cell);
        // Cells of the source pass without being open, since it will be gone. If the origin is
        // empty, source is null and every cell must be empty and open.
        return object ? object == source : map.GetCell(cell).IsOpen();
    });
}

}  // namespace

RewardPlacement TryPlaceReward(std::span<const RewardEntry> entries, const IConfigManager& configs, IEntityMap& map,
                               Vector2Int defaultCell, CreateEntitiesBehaviour behaviour) {
    RewardPlacement placement;
    std::vector<Vector2Int> taken;
    for (const RewardEntry& entry : entries) {
        if (entry.Amount <= 0) continue;
        const auto* config = configs.Get<GameEntityConfig>(entry.ResourceID);
        if (!config) {
            LogError(Format("The reward \"{0}\" is no board item and gets no cell", entry.ResourceID));
            // Such an entry is left out, but the placement still counts as complete.
            continue;
        }
        Vector2Int size{config->SizeX, config->SizeY};
        for (int unit = 1; unit <= entry.Amount; ++unit) {
            // Only the very last unit may take the source's place, and only if all others found a
            // cell. With entries of 2 and 3 units, that is the third unit of the second entry.
            // Entries are compared by address, so an equal one earlier in the list doesn't match.
            bool replacesSource = behaviour == CreateEntitiesBehaviour::EjectFromSourceWithCustomLast &&
                                  &entry == &entries.back() && unit == entry.Amount && placement.IsComplete &&
                                  FitsInPlaceOfSource({defaultCell, AtLeastOneCell(size)}, map, taken);
            std::optional<Vector2Int> cell = defaultCell;
            if (!replacesSource) cell = map.GetEmptyPosition(config->Id, defaultCell, taken, size);
            if (!cell) {
                placement.IsComplete = false;
                // Ends only this entry, as its further units have the same size. A smaller item in
                // the next entry may still fit.
                break;
            }
            placement.Reservations.push_back({entry.ResourceID, *cell});
            // The map knows nothing of reservations, so the next search must be told. A 2 by 2
            // item adds four cells.
            AddOccupiedPositions(*cell, size, taken);
        }
    }
    return placement;
}

void AddOccupiedPositions(Vector2Int start, Vector2Int size, std::vector<Vector2Int>& cells) {
    for (Vector2Int cell : CellBlock{start, AtLeastOneCell(size)}) cells.push_back(cell);
}

}  // namespace game
