/*
 * Chooses the cells for the items that an undo restores. The cells under the merge's
 * MergedEntities count as free, all other occupied cells as taken, and the candidates are then
 * accepted one by one until there are BaseCount of them.
 */
#include "board/undo/undo_cells.h"

#include <algorithm>

#include "board/undo/merge_data.h"
#include "map/i_map.h"
#include "map/positioning_utility.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

std::vector<Vector2Int> FindUndoCells(const MergeData& merge, const IMap& map, const GameState& state,
                                      const IConfigManager& configs) {
    std::vector<Vector2Int> vacated, taken;
    for (const EntityPtr& entity : state.Entities) {
        if (std::ranges::count(merge.MergedEntities, entity) > 0) {
            AddOccupiedPositions(entity->Position(), entity->Size(), vacated);
        } else {
            // includes the cells that an entity only waits for
            AddOccupiedPositions(entity->Position(), entity->Size(), taken);
        }
    }

    const auto& base = *configs.Get<GameEntityConfig>(merge.BaseID);
    const Vector2Int size = AtLeastOneCell({base.SizeX, base.SizeY});
    auto isTaken = [&](Vector2Int cell) { return std::ranges::count(taken, cell) > 0; };
    std::vector<Vector2Int> origins;
    // Needs at least one merged entity, since the search is centred on the first.
    for (Vector2Int origin : map.GetEmptyPositions(merge.MergedEntities.at(0)->Position(), size, vacated, 0)) {
        if (CellBlock{origin, size}.Any(isTaken)) continue;
        origins.push_back(origin);
        if (std::ssize(origins) == merge.BaseCount) return origins;
        // The accepted block is taken for the candidates that follow, so two restored items can't
        // overlap.
        AddOccupiedPositions(origin, size, taken);
    }
    // Too few places: with a BaseCount of 3 and room for 2, the result is empty, not 2 cells.
    return {};
}

}  // namespace game
