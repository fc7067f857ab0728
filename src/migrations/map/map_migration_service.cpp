/*
 * Decides whether a loaded entity may stay on its cell, and finds another solution for those that
 * can't. Displaced entities are collected first and resolved later in the order of registration,
 * while entities on a locked area are resolved directly. Both ways end in Resolve, which tries an
 * ordered list of strategies on one shared MigrationBoard until one accepts. Init must run before
 * anything is resolved, since it creates the board and the lists.
 */
#include "migrations/map/map_migration_service.h"

#include <algorithm>

#include "engine/container/container.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "migrations/map/area_lock_strategies.h"
#include "migrations/map/level_load_strategies.h"
#include "migrations/map/migration_board.h"
#include "save/config/world/map_configs.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

MapMigrationService::MapMigrationService(IEntityMap& map, AnalyticsService& analytics, Container& container,
                                         ObstructedEntitiesDataProvider& obstructed)
    : _map(map), _analytics(analytics), _container(container), _obstructed(obstructed) {}

// Defined here because the header only declares MigrationBoard and IMapMigrationStrategy, and
// unique_ptr needs the complete types to delete them.
MapMigrationService::~MapMigrationService() = default;

template <class... Strategy>
MapMigrationService::Strategies MapMigrationService::Build() {
    // The fold over the comma runs from left to right, so the order of the template arguments is
    // the order in which the strategies are tried.
    Strategies strategies;
    (strategies.push_back(_container.Build<Strategy>()), ...);
    return strategies;
}

void MapMigrationService::Init() {
    _board = _container.Build<MigrationBoard>();
    // Cheaper solutions come first: a free cell, then giving up the entity itself if it is simple,
    // then giving up another one.
    _regularStrategies = Build<SimpleEmptyCellStrategy, SimpleToRewardObjectStrategy, ReplaceSimpleStrategy>();
    _bigEntityStrategies = Build<BigToEmptyStrategy, BigToSimplePositionStrategy, BigToMovablePositionStrategy>();
    _moveStrategies = Build<MoveObsoleteToRewardObjectStrategy, MoveSimpleToRewardObjectStrategy,
                            MoveToEmptyCellStrategy, MoveToSimpleStrategy, WaitForRoomStrategy, DontMoveStrategy>();
}

bool MapMigrationService::CanPlaceEntity(const GameEntity& entity) const {
    // Stationary entities skip both area rules and only have to pass the placement test of the
    // map.
    bool isStationary = IsEntityStationary(entity);
    if (!isStationary && !IsAreaRevealed(entity)) return false;
    // An obstructed entity may share its cells with another object, but they must be land.
    bool isObstructed = std::ranges::count(_obstructed.Data->ObstructedEntitiesIndices, entity.Index) > 0;
    if (!_map.CanPlaceObject(entity, entity.Position(), true, isObstructed)) return false;

    const Area& area = _map.GetCell(entity.Position()).Area;
    // A movable entity on a revealed area that is still locked may stay, unless the area unlocks
    // as Twisted; then it is displaced.
    return isStationary || area.IsUnlocked() || area.UnlockScheme->UnlockType() != AreaUnlockType::Twisted;
}

bool MapMigrationService::IsAreaRevealed(const GameEntity& entity) const {
    // One hidden or missing cell is enough to fail. Existence is tested first, so that GetCell is
    // only asked for cells of the grid.
    return entity.Block().All(
        [this](Vector2Int cell) { return _map.IsCellExist(cell) && _map.GetCell(cell).Area.IsRevealed(); });
}

void MapMigrationService::CacheDisplacedEntity(EntityPtr entity) {
    LogError(Format("[Map migration] Registered displaced entity: {0} (ignore if map updated)", *entity));
    _displacedEntities.push_back(entity);
    SendAnalytics(*entity, "registered", "none", "");
}

void MapMigrationService::ResolveConflictingEntities() {
    // The list isn't emptied here, so a second call without a reset would place the same entities
    // again. If one entity throws, those after it stay unresolved.
    for (size_t i = 0; i < _displacedEntities.size(); ++i) ResolveEntity(_displacedEntities[i]);
}

void MapMigrationService::ResolveEntity(EntityPtr displacedEntity) {
    Resolve(displacedEntity, displacedEntity->IsOneCell() ? _regularStrategies : _bigEntityStrategies);
}

void MapMigrationService::ResolveEntityToMove(EntityPtr entity) { Resolve(entity, _moveStrategies); }

void MapMigrationService::ResetMigrationState() {
    _displacedEntities.clear();
    // This only lets go of the pointer. The reward object stays in the game state, and the next
    // pass creates a new one. The check allows a reset before Init.
    if (_board) _board->DisplacedRewardObject = nullptr;
}

void MapMigrationService::Resolve(const EntityPtr& entity, const Strategies& strategies) {
    try {
        for (const auto& strategy : strategies) {
            if (strategy->TryMigration(entity, *_board))
                return SendAnalytics(*entity, "migrated", strategy->Name(), "");
        }
    } catch (const std::exception& failure) {
        // OnFail throws, so the call after the loop is only reached when every strategy has
        // declined.
        OnFail(*entity, failure.what());
    }
    OnFail(*entity, Format("Not found options to migrate {0}", *entity));
}

void MapMigrationService::OnFail(const GameEntity& entity, const std::string& message) {
    // The event goes out first, because the exception ends the migration of this entity.
    SendAnalytics(entity, "fail", "none", message);
    throw std::runtime_error("[Map migration] " + message);
}

void MapMigrationService::SendAnalytics(const GameEntity& entity, std::string_view type, std::string_view strategy,
                                        std::string_view message) {
    _analytics.SendMapMigration(entity.Id(), entity.Position(), type, strategy, message);
}

}  // namespace game
