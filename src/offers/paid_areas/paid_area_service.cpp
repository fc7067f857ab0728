/*
 * Finds an area of the loaded map by its config id, and counts the entities on an area by walking
 * its cells.
 */
#include "offers/paid_areas/paid_area_service.h"

#include <algorithm>

#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "save/config/world/map_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

std::shared_ptr<Area> PaidAreaService::GetArea(std::string_view areaId) const {
    auto found = std::ranges::find_if(_state.Areas, [areaId](const auto& area) { return area->Config->Id == areaId; });
    return found == _state.Areas.end() ? nullptr : *found;
}

PaidAreaTotalRewardsInfo::PaidAreaTotalRewardsInfo(const Area& area)
    : CellCount(static_cast<int>(area.Cells().size())) {
    for (const LevelCell* cell : area.Cells()) {
        // Empty cells add nothing here: six cells, two of them with the same id, give CellCount 6
        // and a count of 2.
        if (const GameEntity* entity = cell->Entity()) ++Rewards[entity->Id()];
    }
}

}  // namespace game
