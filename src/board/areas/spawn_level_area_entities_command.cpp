#include "board/areas/spawn_level_area_entities_command.h"

#include <algorithm>
#include <typeinfo>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/areas/area.h"
#include "map/grid/level.h"
#include "map/map_controller.h"
#include "save/config/entities/item_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"

DEFINE_RECORD(game::SpawnLevelAreaEntitiesCommand)

namespace game {

using namespace engine;

namespace {

bool IsStationaryConfig(const GameEntityConfig& config) {
    const std::type_info& type = typeid(config);
    return type == typeid(TwistedGeneratorConfig) || type == typeid(AreaLockingResourceSourceConfig) ||
           type == typeid(IslandFlagConfig);
}

// The entity that the preset puts on the cell, or else that of the layout. Empty when there is none.
const std::string& EntityIdAt(const LevelConfig& level, Vector2Int position, const std::string& presetId) {
    const LevelConfig::Cell& cell = level.GetCell(position);
    if (presetId.empty()) return cell.EntityId;

    const auto& presets = level.GetAreaData(cell.AreaIndex).CellPresets;
    auto preset = std::ranges::find(presets, presetId, &LevelConfig::AreaCellPreset::PresetId);
    if (preset == presets.end()) return cell.EntityId;
    for (const LevelConfig::CellPresetData& entry : preset->Cells) {
        if (entry.X == position.X && entry.Y == position.Y) return entry.EntityId;
    }
    return cell.EntityId;
}

}  // namespace

Task<> SpawnLevelAreaEntitiesCommandHandler::Process(SpawnLevelAreaEntitiesCommand& command, const CommandContext&) {
    std::shared_ptr<Area> area = command.Area ? command.Area : _map.GetArea(command.AreaIndex);
    if (!area) throw std::invalid_argument(Format("There is no area {0} to fill", command.AreaIndex));

    Entities created;
    for (const LevelCell* cell : area->Cells()) {
        const std::string& id = EntityIdAt(_map.Level().Config, cell->Position(), command.EntityPreset);
        if (id.empty()) continue;
        const auto* config = _configs.Get<GameEntityConfig>(id);
        if (!config) {
            LogError(Format("Not found entity with id {0} at [{1}:{2}]", id, cell->PosX, cell->PosY));
            continue;
        }
        if (!Includes(command.Type, IsStationaryConfig(*config))) continue;
        if (command.Type == SpawnType::Stationary && cell->MapObject()) continue;
        created.push_back(Spawn(command, id, cell->Position()));
    }
    _events.Trigger<EntitiesSpawnedOnAreaEvent>(created);
    co_return;
}

EntityPtr SpawnLevelAreaEntitiesCommandHandler::Spawn(const SpawnLevelAreaEntitiesCommand& command,
                                                      const std::string& id, Vector2Int cell) {
    return _entities.Create(id, cell.X, cell.Y)
        .WithView(command.SpawnMethod)
        .WithForcedMapPlacement()
        .WithoutAvailability()
        .WithProcess([availability = command.Availability](const EntityPtr& entity) {
            entity->SetAvailability(availability);
            entity->IsActive = entity->Type != EntityType::House || availability != ObjectAvailability::Locked;
        })
        .Build();
}

}  // namespace game
