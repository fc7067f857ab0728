#pragma once

#include <span>
#include <string_view>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/math/vector.h"
#include "map/levels/level_config.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityCreator;
class ILevelConfigHolder;
class IMap;
class MapMigrationService;
struct PersistentEntitySpawnRequest;
struct PersistentGameEntityData;

// Puts the entities of a level that is being loaded onto its grid. Those that can't stand where they should are handed
// to the map migration.
class LevelEntitiesLoader {
public:
    LevelEntitiesLoader(GameState& gameState, IMap& map, ILevelConfigHolder& layout, IEntityCreator& creator,
                        MapMigrationService& migration)
        : _gameState(gameState), _map(map), _layout(layout), _creator(creator), _migration(migration) {}

    // Creates the layout's entities in the revealed areas.
    void CreateStartingEntities();
    void Load(std::span<const PersistentGameEntityData> saved, std::vector<int> obstructedIndices);
    // Creates the layout's entities again in these areas.
    void MigrateAreas(std::span<const int> areaIndices);
    void MigrateEntities(std::span<const PersistentEntitySpawnRequest> requests);
    void SetAvailability(std::span<const int> obstructedIndices);
    // Logs entities that share an index, and those that share a cell without being obstructed.
    void Validate() const;
    // Gives every entity an index of its own. Of two with the same index, the next saves would keep only one.
    void SeparateIndices(std::vector<PersistentGameEntityData>& saved);

private:
    void ForEachEntityOfLayout(engine::FunctionRef<void(engine::Vector2Int, const LevelConfig::Cell&)> visit) const;
    EntityPtr CreateFresh(std::string_view id, engine::Vector2Int cell);
    void CreateAt(std::string_view id, engine::Vector2Int cell);
    void Restore(const PersistentGameEntityData& record);
    void AddToStates(const EntityPtr& entity);

    GameState& _gameState;
    IMap& _map;
    ILevelConfigHolder& _layout;
    IEntityCreator& _creator;
    MapMigrationService& _migration;
};

}  // namespace game
