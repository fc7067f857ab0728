/*
 * Tracks the entities that wait for taken cells as a list of entity indices in the save data.
 * Adding and removing go through commands and also queue an update of the entity's view. The
 * lookups find the entities of these indices in the game state, and UpdateEntitiesStates gives
 * them back to the map once their cells are free.
 */
#include "map/obstructed_entities_service.h"

#include <algorithm>

#include "board/entities/obstructed_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "map/grid/level_cell.h"
#include "map/i_map.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"

namespace game {

using namespace engine;

ObstructedEntitiesService::ObstructedEntitiesService(GameState& gameState, ObstructedEntitiesDataProvider& data,
                                                     ICommandsProcessor& commands, Lazy<IMap> map)
    : _gameState(gameState), _data(data), _commands(commands), _map(map) {}

void ObstructedEntitiesService::AddEntity(GameEntity& entity) {
    _commands.Execute(AddEntityToObstructedCommand{entity.Shared()}).Forget();
    _gameState.ViewsToUpdateObstructed.push_back({entity.Shared(), true});
}

void ObstructedEntitiesService::RemoveEntity(GameEntity& entity) {
    _commands.Execute(RemoveEntityFromObstructedCommand{entity.Shared()}).Forget();
    _gameState.ViewsToUpdateObstructed.push_back({entity.Shared(), false});
}

// Null is accepted and counts as not obstructed.
bool ObstructedEntitiesService::IsEntityObstructed(const GameEntity* entity) const {
    return entity && std::ranges::count(Indices(), entity->Index) > 0;
}

// Each index is searched among all entities: with 10 waiting and 500 in the game, one call can
// take 5000 comparisons. An index without an entity is skipped.
GameEntity* ObstructedEntitiesService::GetEntity(Vector2Int cell) const {
    for (int index : Indices()) {
        GameEntity* entity = FindEntity(index);
        if (entity && entity->Block().Contains(cell)) return entity;
    }
    return nullptr;
}

std::vector<CellBlock> ObstructedEntitiesService::GetBlocks() const {
    std::vector<CellBlock> blocks;
    for (int index : Indices()) {
        if (GameEntity* entity = FindEntity(index)) blocks.push_back(entity->Block());
    }
    return blocks;
}

void ObstructedEntitiesService::UpdateEntitiesStates() {
    // Existence is tested first, so that GetCell is only asked for real cells. A missing cell
    // counts as taken, so the entity goes on waiting.
    auto isTaken = [this](Vector2Int cell) { return !_map->IsCellExist(cell) || _map->GetCell(cell).MapObject(); };
    // Starts at the end, because a placed entity is removed from the list.
    for (size_t i = Indices().size(); i-- > 0;) {
        // With three indices, i runs 2, 1, 0, and removing entry 2 doesn't move the other two. If
        // two entries wait for the same cell, the later one gets it and the earlier one waits on.
        GameEntity* entity = FindEntity(Indices().at(i));
        if (entity && !entity->Block().Any(isTaken)) _map->PlaceObject(*entity, entity->Position(), false, false);
    }
}

// This is the live list, not a copy. Don't keep an iterator into it while entities are added or
// removed.
const std::vector<int>& ObstructedEntitiesService::Indices() const { return _data.Data->ObstructedEntitiesIndices; }

GameEntity* ObstructedEntitiesService::FindEntity(int index) const {
    auto found = std::ranges::find(_gameState.Entities, index, &GameEntity::Index);
    return found == _gameState.Entities.end() ? nullptr : found->get();
}

}  // namespace game
