/*
 * Adds searches over entities to a base map: groups of equal neighbours, and a free cell for
 * something new. A search for a free cell takes positions fixed in advance first; otherwise it
 * starts at the nearest entity with the same id, and it remembers where it started and whether it
 * found one.
 */
#include "map/entity_map.h"

#include <algorithm>

#include "map/grid/level_cell.h"
#include "map/grid/map_direction.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obsolete_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

EntityMap::EntityMap(IMap& baseMap, GameState& gameState, ObsoleteDataProvider& obsolete,
                     MapLevelDataProvider& mapLevel)
    : _baseMap(baseMap), _gameState(gameState), _obsolete(obsolete), _mapLevel(mapLevel) {}

IMapObject* EntityMap::GetObjectOnCell(Vector2Int cell) const {
    return IsCellExist(cell) ? _baseMap.GetObjectOnCell(cell) : nullptr;
}

Entities EntityMap::GetAdjacentEntities(Vector2Int cell, std::span<const EntityPtr> ignored) const {
    Entities group;
    EntityPtr first = GetEntityOnCell(cell);
    if (!first) return group;
    // The start cell has to pass too, so an ignored or inactive entity there gives an empty group.
    // The check against the group ends the search, and it adds an entity that covers several cells
    // just once.
    auto joins = [&](const EntityPtr& entity, Vector2Int at) {
        return entity && entity->IsActive && entity->Id() == first->Id() &&
               GetAvailability(at) == ObjectAvailability::Available && std::ranges::count(group, entity) == 0 &&
               std::ranges::count(ignored, entity) == 0 && !IsObsolete(*entity);
    };

    // Depth first. A stack returns the last one first, so they are added in reverse order of right, up, left, down.
    std::vector<Vector2Int> stack{cell};
    while (!stack.empty()) {
        Vector2Int at = stack.back();
        stack.pop_back();
        EntityPtr entity = GetEntityOnCell(at);
        if (!joins(entity, at)) continue;
        group.push_back(std::move(entity));
        // Neighbours are pushed unchecked and may come up repeatedly; joins sorts them out when
        // they are taken from the stack.
        for (Vector2Int offset : {kCellDown, kCellLeft, kCellUp, kCellRight}) stack.push_back(at + offset);
    }
    return group;
}

bool EntityMap::IsObsolete(const GameEntity& entity) const {
    // Without obsolete data, no entity is obsolete. An entry must match both the index and the
    // current level.
    return _obsolete.Data &&
           std::ranges::any_of(_obsolete.Data->ObsoleteEntities, [&](const ObsoleteEntityData& entry) {
               return entry.Index == entity.Index && entry.LevelId == _mapLevel.Data->LevelId;
           });
}

std::optional<Vector2Int> EntityMap::GetEmptyPosition(std::string_view id, Vector2Int defaultCell, CellList ignored,
                                                      Vector2Int size) {
    // Each call uses up one fixed position, in the order given. It is returned without a look at
    // the cell, at ignored or at size, and the results of the last search stay unchanged.
    if (ArePositionsOverriden()) {
        Vector2Int forced = _overriddenPositions.front();
        _overriddenPositions.erase(_overriddenPositions.begin());
        return forced;
    }
    const GameEntity* nearest = FindNearestEntity(id, defaultCell);
    _foundSameEntity = nearest != nullptr;
    // If no entity with this id is available, the search starts at the default cell.
    _searchPosition = nearest ? nearest->Position() : defaultCell;
    return GetClosestEmptyCellIndex(_searchPosition, ignored, size);
}

const GameEntity* EntityMap::FindNearestEntity(std::string_view id, Vector2Int cell) const {
    const GameEntity* nearest = nullptr;
    double nearestDistance = 0;
    for (const EntityPtr& entity : _gameState.Entities) {
        if (entity->Id() != id || GetAvailability(entity->Position()) != ObjectAvailability::Available) continue;
        double x = entity->X() - cell.X, y = entity->Y() - cell.Y;
        // Squared distances are enough for comparing: 3 across and 4 up count as 25. On a tie, the
        // entity that comes first in the list stays.
        if (nearest && x * x + y * y >= nearestDistance) continue;
        nearest = entity.get();
        nearestDistance = x * x + y * y;
    }
    return nearest;
}

void EntityMap::OverrideEmptyPositions(CellList positions) {
    // Replaces positions that are still waiting, so an empty list cancels them.
    _overriddenPositions.assign(positions.begin(), positions.end());
}

}  // namespace game
