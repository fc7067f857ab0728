#include "board/areas/area_entities.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

Entities EntitiesOfArea(const GameState& state, const IMap& map, int areaIndex) {
    Entities found;
    for (const EntityPtr& entity : state.Entities) {
        if (map.GetCell(entity->Position()).Area.Index == areaIndex) found.push_back(entity);
    }
    return found;
}

std::shared_ptr<Area> FindAreaOrReport(const GameState& state, int areaIndex) {
    auto found = std::ranges::find(state.Areas, areaIndex, &Area::Index);
    if (found != state.Areas.end()) return *found;
    LogError(Format("Area with index {0} not found!", areaIndex));
    return nullptr;
}

}  // namespace game
