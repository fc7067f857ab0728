/*
 * Holds the grid of the current map and answers questions about its cells, areas and positions.
 * CreateLevel picks the layout by the player's MapLevelId and builds a Level from it, to which the
 * queries and edits mostly forward. They reach it through Level(), so they throw until the first
 * CreateLevel. Objects that wait for taken cells are not on the grid and are looked up in the
 * obstructed service; placing or removing an object marks the waiting ones for a new check.
 */
#include "map/map_controller.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/grid/level.h"
#include "map/grid/map_exception.h"
#include "map/levels/map_config.h"
#include "map/obstructed_entities_service.h"
#include "save/sections/player_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

MapController::MapController(const game::MapConfig& config, GameState& gameState, IEventRouter& events,
                             PlayerDataProvider& player, ICommandsProcessor& commands, MapLevelService& mapLevels,
                             Lazy<IEntityController> entityController, ObstructedEntitiesService& obstructed,
                             AnalyticsService& analytics)
    : _config(config),
      _gameState(gameState),
      _events(events),
      _player(player),
      _commands(commands),
      _mapLevels(mapLevels),
      _entityController(entityController),
      _obstructed(obstructed),
      _analytics(analytics) {
    // There is no level yet when the listeners are added. A reveal trigger that comes before
    // CreateLevel finds no areas and does nothing.
    Subscribe();
}

// Defined here because the header only declares Level, and the unique_ptr needs the complete type
// to delete it.
MapController::~MapController() = default;

Level& MapController::Level() const {
    if (!_level) throw std::logic_error("the map is asked before a level is loaded");
    return *_level;
}

// The new level is built before the old one is destroyed, and a missing layout throws before
// _level is touched. So after a failure the previous level, if any, is still in place.
void MapController::CreateLevel() {
    const LevelConfig* layout = GetLevelConfig();
    if (!layout) throw MapException(Format("The level '{0}' has no layout", _player.Data->MapLevelId));
    _level = std::make_unique<game::Level>(_gameState, *layout, _obstructed);
}

// Returns a pointer into the list of the config, so it is valid only as long as that list stays
// unchanged. A missing id is logged and gives null, which CreateLevel turns into an exception.
const LevelConfig* MapController::GetLevelConfig() {
    const std::string& id = _player.Data->MapLevelId;
    auto found = std::ranges::find(_config.Levels, id, &LevelConfig::Id);
    if (found != _config.Levels.end()) return &*found;
    LogError("Missed level config for level '" + id + "'");
    return nullptr;
}

bool MapController::IsLevelLoaded() const { return _level != nullptr; }

// The caller shares ownership of the area, so it stays alive even when the level is replaced. An
// unknown index is logged and gives null.
std::shared_ptr<Area> MapController::GetArea(int index) const {
    auto found = Level().Areas().find(index);
    if (found != Level().Areas().end()) return found->second;
    LogError(Format("Can't find area with index {0}", index));
    return nullptr;
}

bool MapController::IsCellExist(Vector2Int cell) const { return Level().IsCellExist(cell); }

LevelCell& MapController::GetCell(Vector2Int cell) const { return Level().GetCell(cell); }

// The object on the grid wins. When one entity stands on a cell and another waits for it, the
// standing one is returned; the waiting one is found only while the grid has nothing there.
IMapObject* MapController::GetObjectOnCell(Vector2Int cell) const {
    if (IMapObject* object = Level().GetObject(cell)) return object;
    return _obstructed.GetEntity(cell);
}

ObjectAvailability MapController::GetAvailability(Vector2Int cell) const { return GetCell(cell).Availability(); }

int MapController::GetAvailableCellCount() const { return Level().AvailableCellCount(); }

int MapController::GetEmptyCellCount() const { return Level().EmptyCellCount(); }

int MapController::GetStaticCellCount() const {
    int count = 0;
    for (const EntityPtr& entity : _gameState.Entities) {
        EntityType type = entity->Type;
        bool isStatic = type == EntityType::Aviary || type == EntityType::Harbor || type == EntityType::ZooBuilding;
        // Counts cells, not entities: a harbor of 3 by 2 adds 6. Only the cell at the entity's
        // position is tested for being open, and the whole footprint counts or doesn't count with
        // it.
        if (isStatic && GetCell(entity->Position()).IsOpen()) count += entity->SizeX() * entity->SizeY();
    }
    return count;
}

std::optional<Vector2Int> MapController::GetCellIndexByScreenPosition(Vector3 position,
                                                                      bool excludeInaccessible) const {
    return Level().GetCellIndexByScreenPosition(position, excludeInaccessible);
}

std::optional<Vector2Int> MapController::GetCellIndexByWorldPosition(Vector3 position, bool excludeInaccessible) const {
    return Level().GetCellIndexByWorldPosition(position, excludeInaccessible);
}

std::optional<Vector3> MapController::GetWorldPositionByCellIndex(Vector2Int cell) const {
    return Level().GetWorldPositionByCellIndex(cell);
}

// Goes from the position to its cell and back to the position of that cell. Inaccessible cells are
// accepted too; the result is empty when there is no cell at the position.
std::optional<Vector3> MapController::GetSnapWorldPosition(Vector3 position) const {
    std::optional<Vector2Int> cell = GetCellIndexByWorldPosition(position, false);
    return cell ? GetWorldPositionByCellIndex(*cell) : std::nullopt;
}

std::optional<Vector2Int> MapController::GetClosestEmptyCellIndex(Vector2Int start, CellList ignored,
                                                                  Vector2Int size) const {
    return Level().GetClosestEmptyCellIndex(start, ignored, size);
}

std::optional<Vector2Int> MapController::GetClosestAvailableCellIndex(Vector2Int start, CellList ignored) const {
    return Level().GetClosestAvailableCellIndex(start, ignored);
}

std::optional<Vector2Int> MapController::GetClosestCellIndex(Vector2Int start, CellList ignored,
                                                             FunctionRef<bool(const LevelCell&)> filter) const {
    return Level().GetClosestCellIndex(start, ignored, filter);
}

std::vector<Vector2Int> MapController::GetAvailableNeighborCellIndexes(Vector2Int cell, CellList ignored) const {
    return Level().GetAvailableNeighborCellIndexes(cell, ignored);
}

std::vector<Vector2Int> MapController::GetEmptyPositions(Vector2Int start, Vector2Int size, CellList ignored,
                                                         int positionCount) const {
    return Level().GetEmptyPositions(start, size, ignored, positionCount);
}

bool MapController::CanPlaceObject(const IMapObject& object, Vector2Int cell, bool ignoreLockedAreas,
                                   bool ignoreOtherObjects) const {
    return Level().CanPlaceObject(object, cell, ignoreLockedAreas, ignoreOtherObjects);
}

// The flag is set after the grid has changed, so a placement that throws doesn't set it. Waiting
// entities aren't placed here. UpdateEntitiesStates places them through this same method, which
// sets the flag again.
void MapController::PlaceObject(IMapObject& object, Vector2Int cell, bool ignoreLockedAreas, bool ignoreOtherObjects) {
    Level().PlaceObject(object, cell, ignoreLockedAreas, ignoreOtherObjects);
    _gameState.IsObstructedEntitiesDirty = true;
}

// The cells that become free may be the ones an obstructed entity waits for, so the flag is needed
// here as well.
void MapController::RemoveObject(IMapObject& object) {
    Level().RemoveObject(object);
    _gameState.IsObstructedEntitiesDirty = true;
}

Entities MapController::UnblockCellsBlockedByOtherObjects(Vector2Int start, int areaIndex) {
    return Level().UnblockCellsBlockedByOtherObjects(start, areaIndex);
}

}  // namespace game
