#pragma once

#include <memory>
#include <string>

#include "framework/commands/i_command_handler.h"
#include "map/grid/object_availability.h"
#include "simulation/requests/view_spawn_methods.h"

namespace game {

class Area;
class IConfigManager;
class IEntityProcessor;
class IEventProvider;
class MapController;

// Which entities of an area are meant. Stationary ones stay when the area is locked or cleared.
enum class SpawnType { All = 0, Stationary = 1, ExceptStationary = 2 };
ENUM_NAMES(SpawnType, All, Stationary, ExceptStationary)

constexpr bool Includes(SpawnType type, bool isStationary) {
    return type == SpawnType::All || isStationary == (type == SpawnType::Stationary);
}

// Fills an area with what the level's layout puts on its cells.
struct SpawnLevelAreaEntitiesCommand {
    using SpawnType = game::SpawnType;

    int AreaIndex = 0;  // used when there is no Area
    std::shared_ptr<game::Area> Area = {};
    ViewSpawnMethod SpawnMethod = {};
    ObjectAvailability Availability = ObjectAvailability::Available;
    SpawnType Type = SpawnType::All;
    std::string EntityPreset = {};  // where it has a cell, this replaces the layout

    RECORD(SpawnLevelAreaEntitiesCommand, AreaIndex, Availability, Type, EntityPreset)
};

class SpawnLevelAreaEntitiesCommandHandler final : public ICommandHandler<SpawnLevelAreaEntitiesCommand> {
public:
    SpawnLevelAreaEntitiesCommandHandler(MapController& map, IEntityProcessor& entities, IConfigManager& configs,
                                         IEventProvider& events)
        : _map(map), _entities(entities), _configs(configs), _events(events) {}
    engine::Task<> Process(SpawnLevelAreaEntitiesCommand& command, const CommandContext&) override;

private:
    EntityPtr Spawn(const SpawnLevelAreaEntitiesCommand& command, const std::string& id, engine::Vector2Int cell);

    MapController& _map;
    IEntityProcessor& _entities;
    const IConfigManager& _configs;
    IEventProvider& _events;
};

}  // namespace game
