/*
 * Finds a cell for an entity by up to three searches, from its own position to any land that would
 * hold it, and then places it there.
 */
#include "map/place_or_wait.h"

#include "engine/strings/format.h"
#include "map/grid/level_cell.h"
#include "map/grid/map_exception.h"
#include "map/i_map.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

void PlaceOrWait(IMap& map, GameEntity& entity, bool ignoreLockedAreas) {
    std::optional<Vector2Int> cell = entity.Position();
    if (!map.CanPlaceObject(entity, *cell, ignoreLockedAreas, false))
        cell = map.GetClosestEmptyCellIndex(entity.Position(), {}, entity.Size());
    if (!cell) {
        // Other objects are ignored here, so only the land decides.
        cell = map.GetClosestCellIndex(entity.Position(), {}, [&](const LevelCell& origin) {
            return map.CanPlaceObject(entity, origin.Position(), ignoreLockedAreas, true);
        });
    }
    if (!cell) throw MapException(Format("The level has no land for {0}", entity));
    entity.SetPosition(*cell);
    // The cell was checked above, possibly with other objects on it, so neither check is repeated.
    map.PlaceObject(entity, *cell, true, true);
}

}  // namespace game
