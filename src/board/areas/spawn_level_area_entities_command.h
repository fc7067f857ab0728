#pragma once

#include <memory>
#include <string>

#include "map/grid/object_availability.h"
#include "simulation/requests/view_spawn_methods.h"

namespace game {

class Area;

// Fills an area with the entities that the layout puts on its cells.
struct SpawnLevelAreaEntitiesCommand {
    enum class SpawnType { All = 0, Stationary = 1, ExceptStationary = 2 };

    int AreaIndex = 0;  // counts when there is no Area
    std::shared_ptr<game::Area> Area;
    ViewSpawnMethod SpawnMethod;
    ObjectAvailability Availability = ObjectAvailability::Available;
    SpawnType Type = SpawnType::All;
    std::string EntityPreset;
    RECORD(SpawnLevelAreaEntitiesCommand, AreaIndex, Availability, Type, EntityPreset)
};
ENUM_NAMES(SpawnLevelAreaEntitiesCommand::SpawnType, All, Stationary, ExceptStationary)

}  // namespace game
