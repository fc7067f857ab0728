/*
 * Brings entities onto the grid from three sources: the layout, the save and spawn requests.
 * Layout and saved entities that fit are placed on the map and then enter the board, while
 * displaced and requested ones wait in the map migration. The areas and the grid must exist first.
 * Once the entities are in, SetAvailability has to run before Validate, which relies on it to
 * leave out obstructed entities.
 */
#include "startup/init_services/level/level_entities_loader.h"

#include <algorithm>
#include <map>
#include <ranges>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "map/levels/i_level_config_holder.h"
#include "migrations/map/map_migration_service.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"

using namespace engine;

namespace game {
namespace {

// Logs each pair twice, once in each order.
template <class KeyOf>
void LogEntitiesWithSame(std::string_view what, const Entities& entities, KeyOf keyOf) {
    // Grouping by key avoids comparing every entity with every other. An entity also finds itself
    // in its group, hence the pointer check below.
    std::multimap<std::invoke_result_t<KeyOf, const GameEntity&>, const GameEntity*> byKey;
    for (const EntityPtr& entity : entities) byKey.emplace(keyOf(*entity), entity.get());
    for (const EntityPtr& entity : entities) {
        for (auto [other, end] = byKey.equal_range(keyOf(*entity)); other != end; ++other) {
            if (other->second == entity.get()) continue;
            LogError(Format("Found entity with same {0}. Entity1: {1} Entity2: {2}", what, *entity, *other->second));
        }
    }
}

}  // namespace

void LevelEntitiesLoader::CreateStartingEntities() {
    ForEachEntityOfLayout([this](Vector2Int cell, const LevelConfig::Cell& planned) {
        // Entities in areas under fog aren't created here.
        if (_map.GetArea(planned.AreaIndex)->IsRevealed()) CreateAt(planned.EntityId, cell);
    });
}

// The indices are taken by value, so both loops see the same list even if the caller's changes
// meanwhile.
void LevelEntitiesLoader::Load(std::span<const PersistentGameEntityData> saved, std::vector<int> obstructedIndices) {
    for (const PersistentGameEntityData& record : saved) {
        if (std::ranges::count(obstructedIndices, record.Index) == 0) Restore(record);
    }
    // Obstructed entities come after all others, or they would take the cells that they wait for. The latest comes
    // first, as during play.
    for (int index : obstructedIndices | std::views::reverse) {
        // With obstructed indices 4 and 9, 9 is restored before 4. An index without a record is
        // skipped.
        auto record = std::ranges::find(saved, index, &PersistentGameEntityData::Index);
        if (record != saved.end()) Restore(*record);
    }
}

// Unlike CreateFresh, this marks nothing dirty, since the entity comes from a record that the save
// already has.
void LevelEntitiesLoader::Restore(const PersistentGameEntityData& record) {
    EntityPtr entity = _creator.Create(record);
    if (_migration.CanPlaceEntity(*entity)) {
        AddToStates(entity);
    } else {
        _migration.CacheDisplacedEntity(entity);
    }
}

// LevelInitializer calls this before Load, so the layout's entities are created ahead of the saved
// ones.
void LevelEntitiesLoader::MigrateAreas(std::span<const int> areaIndices) {
    if (areaIndices.empty()) return;
    ForEachEntityOfLayout([&](Vector2Int cell, const LevelConfig::Cell& planned) {
        if (std::ranges::count(areaIndices, planned.AreaIndex) == 0) return;
        LogError(Format("[Map migration] Creating entity {0} at {1}:{2} area {3} (ignore if map updated)",
                        planned.EntityId, cell.X, cell.Y, planned.AreaIndex));
        CreateAt(planned.EntityId, cell);
    });
}

void LevelEntitiesLoader::MigrateEntities(std::span<const PersistentEntitySpawnRequest> requests) {
    for (const PersistentEntitySpawnRequest& request : requests) {
        auto existing = std::ranges::find(_gameState.Entities, request.ID, &GameEntity::Id);
        // An existing entity blocks the request only if it asks to be unique; otherwise a second
        // one with the same id is made.
        if (request.RequireUnique && existing != _gameState.Entities.end()) {
            LogError(Format("Entity with id {0} already exists: {1}", request.ID, **existing));
        } else {
            // The entity isn't placed here, even if its cell is free. LevelInitializer has the
            // migration resolve it later.
            _migration.CacheDisplacedEntity(CreateFresh(request.ID, {request.X, request.Y}));
        }
    }
}

void LevelEntitiesLoader::SetAvailability(std::span<const int> obstructedIndices) {
    _map.CalculateCellsAvailability();
    for (const EntityPtr& entity : _gameState.Entities) {
        bool isObstructed = std::ranges::count(obstructedIndices, entity->Index) > 0;
        // Being obstructed overrides the availability of the cell.
        entity->SetAvailability(isObstructed ? ObjectAvailability::Obstructed
                                             : _map.GetAvailability({entity->X(), entity->Y()}));
    }
}

void LevelEntitiesLoader::Validate() const {
    LogEntitiesWithSame("Index", _gameState.Entities, [](const GameEntity& entity) { return entity.Index; });
    // A copy of the list, so that erasing from it leaves the game state alone.
    Entities standing = _gameState.Entities;
    std::erase_if(standing,
                  [](const EntityPtr& entity) { return entity->Availability() == ObjectAvailability::Obstructed; });
    LogEntitiesWithSame("Position", standing,
                        [](const GameEntity& entity) { return std::pair(entity.X(), entity.Y()); });
}

void LevelEntitiesLoader::SeparateIndices(std::vector<PersistentGameEntityData>& saved) {
    std::map<int, EntityPtr> owners;
    for (const EntityPtr& entity : _gameState.Entities) {
        // The first entity with an index keeps it; later ones get new numbers. If two have index 4
        // and the counter is at 10, the second becomes 10 and the counter 11.
        const auto [owner, isOwner] = owners.try_emplace(entity->Index, entity);
        if (isOwner) continue;
        // It isn't known which entity the record belongs to, so both entities are written anew.
        std::erase_if(saved, [&entity](const auto& record) { return record.Index == entity->Index; });
        // Must follow the erase, which compares records with the old index. The counter has to be
        // above every index in use, which NextIndex ensures for the saved ones.
        entity->Index = _gameState.EntityIndex++;
        for (const EntityPtr& each : {owner->second, entity}) _gameState.DirtyStates.Add(each, EntityDirtyState::Add);
        _gameState.IsDirty = true;
    }
}

// The row number is x and the place within the row is y. The layout isn't checked for null here:
// LevelAreasLoader runs earlier and throws if there is none.
void LevelEntitiesLoader::ForEachEntityOfLayout(FunctionRef<void(Vector2Int, const LevelConfig::Cell&)> visit) const {
    const std::vector<LevelConfig::CellsRow>& rows = _layout.GetLevelConfig()->Cells;
    for (int x = 0; x < std::ssize(rows); ++x) {
        for (int y = 0; y < std::ssize(rows[x].Cells); ++y) {
            if (!rows[x].Cells[y].EntityId.empty()) visit({x, y}, rows[x].Cells[y]);
        }
    }
}

EntityPtr LevelEntitiesLoader::CreateFresh(std::string_view id, Vector2Int cell) {
    EntityPtr entity = _creator.Create(id, cell.X, cell.Y);
    // Houses start inactive, all other types active.
    entity->IsActive = entity->Type != EntityType::House;
    // A new entity has no record yet, so it has to be marked for the save.
    _gameState.DirtyStates.Add(entity, EntityDirtyState::Add);
    return entity;
}

void LevelEntitiesLoader::CreateAt(std::string_view id, Vector2Int cell) {
    auto standsThere = [cell](const EntityPtr& entity) { return entity->X() == cell.X && entity->Y() == cell.Y; };
    // Whoever is there first stays, and the new entity is dropped with a log entry. Only the
    // entities' own positions are compared.
    if (auto found = std::ranges::find_if(_gameState.Entities, standsThere); found != _gameState.Entities.end()) {
        return LogError(Format("Level init: Cant add at {0}:{1}. Found {2}", cell.X, cell.Y, **found));
    }
    AddToStates(CreateFresh(id, cell));
}

void LevelEntitiesLoader::AddToStates(const EntityPtr& entity) {
    _map.PlaceObject(*entity, {entity->X(), entity->Y()}, true, true);
    EnterBoard(_gameState, entity, InstantSpawnMethod{}, std::nullopt);
}

}  // namespace game
