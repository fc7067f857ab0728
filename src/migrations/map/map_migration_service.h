#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "simulation/entities/entity_ptr.h"

namespace engine {
class Container;
}

namespace game {

class AnalyticsService;
class IEntityMap;
class IMapMigrationStrategy;
class MigrationBoard;
class ObstructedEntitiesDataProvider;

// Finds new places for entities that can't stay where they are, because a new version has changed the map, or because
// their area is locked again. Call ResetMigrationState before and after each pass. If no strategy is suitable for an
// entity, it throws.
class MapMigrationService {
public:
    MapMigrationService(IEntityMap& map, AnalyticsService& analytics, engine::Container& container,
                        ObstructedEntitiesDataProvider& obstructed);
    ~MapMigrationService();

    // Called once, before the first pass.
    void Init();

    // Whether an entity that was just loaded can stand on its saved cell.
    bool CanPlaceEntity(const GameEntity& entity) const;
    bool IsAreaRevealed(const GameEntity& entity) const;

    // Remembers an entity that is neither on the map nor in the game state. ResolveConflictingEntities finds a place
    // for it.
    void CacheDisplacedEntity(EntityPtr entity);
    void ResolveConflictingEntities();
    void ResolveEntity(EntityPtr displacedEntity);
    // For an entity on an area that has just been locked.
    void ResolveEntityToMove(EntityPtr entity);
    void ResetMigrationState();

private:
    using Strategies = std::vector<std::unique_ptr<IMapMigrationStrategy>>;

    template <class... Strategy>
    Strategies Build();
    void Resolve(const EntityPtr& entity, const Strategies& strategies);
    [[noreturn]] void OnFail(const GameEntity& entity, const std::string& message);
    void SendAnalytics(const GameEntity& entity, std::string_view type, std::string_view strategy,
                       std::string_view message);

    IEntityMap& _map;
    AnalyticsService& _analytics;
    engine::Container& _container;
    ObstructedEntitiesDataProvider& _obstructed;

    std::unique_ptr<MigrationBoard> _board;
    Strategies _regularStrategies;
    Strategies _bigEntityStrategies;
    Strategies _moveStrategies;
    Entities _displacedEntities;
};

}  // namespace game
