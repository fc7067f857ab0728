#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/collections/function_ref.h"
#include "map/grid/cell_block.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IEntityMap;
class IObsoleteEntitiesService;
class IRewardObjectService;
struct RewardObject;

// A plain item. The player loses nothing if he gets it back as a reward.
bool IsSimpleEntity(const GameEntity& entity);
// An entity with a state of its own, which would be lost if it became a reward.
bool IsComplexEntity(const GameEntity& entity);

// Tests for a cell. The parameter is null for an empty one.
inline bool IsNothing(const GameEntity* entity) { return !entity; }
inline bool IsNothingOrSimple(const GameEntity* entity) { return !entity || IsSimpleEntity(*entity); }

// The board, as the strategies use it. Each change updates the map, the game state, the marks for saving, and the
// queues of views.
class MigrationBoard {
public:
    // Tests a cell by the entity on it, which is null for an empty one.
    using CellTest = bool (*)(const GameEntity*);

    MigrationBoard(IEntityMap& map, GameState& gameState, IRewardObjectService& rewardObjects,
                   IObsoleteEntitiesService& obsolete);

    IEntityMap& Map;
    // Contains the entities that have become rewards in this pass. It is created for the first of them.
    std::shared_ptr<RewardObject> DisplacedRewardObject;

    // The nearest block of open cells which all pass the test, and which is accepted as a whole.
    std::optional<CellBlock> FindClosestBlock(CellBlock from, CellTest test) const;
    std::optional<CellBlock> FindClosestBlock(CellBlock from, CellTest test,
                                              engine::FunctionRef<bool(CellBlock)> accept) const;
    engine::Vector2 WorldPositionOf(const GameEntity& entity) const;

    // Adds one unit. The position is only used for the first one. Without it, the reward object appears at its usual
    // place.
    void AddToRewardObject(const std::string& id, engine::Vector2 spawnPosition = {});
    // Removes the saved record of an entity that was never put on the board.
    void DiscardEntity(const EntityPtr& entity);
    void RemoveEntityFromStates(const EntityPtr& entity);
    // If there is an entity on the cell, it becomes a reward.
    void ClearCell(engine::Vector2Int cell);

    // Puts an entity without a place on the board.
    void AddEntityToStates(const EntityPtr& entity, engine::Vector2Int cell);
    // Moves an entity whose view doesn't exist yet.
    void ShiftEntity(const EntityPtr& entity, engine::Vector2Int cell);
    // Moves an entity and its view.
    void MoveEntity(const EntityPtr& entity, engine::Vector2Int cell);
    // Moves it to the nearest land. If another object is there, it waits until that is gone.
    void WaitForRoom(const EntityPtr& entity);

private:
    void ShowMove(const EntityPtr& entity);

    GameState& _gameState;
    IRewardObjectService& _rewardObjects;
    IObsoleteEntitiesService& _obsolete;
};

}  // namespace game
