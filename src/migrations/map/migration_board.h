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

// A plain item, which the player can as well get back as a reward.
bool IsSimpleEntity(const GameEntity& entity);
// One with a state of its own, which a reward would lose.
bool IsComplexEntity(const GameEntity& entity);

// Cell tests; null stands for an empty cell.
inline bool IsNothing(const GameEntity* entity) { return !entity; }
inline bool IsNothingOrSimple(const GameEntity* entity) { return !entity || IsSimpleEntity(*entity); }

// The board as the strategies work on it. Each change keeps map, game state, save marks and view queues in step.
class MigrationBoard {
public:
    // Judges a cell by the entity on it, which is null for an empty one.
    using CellTest = bool (*)(const GameEntity*);

    MigrationBoard(IEntityMap& map, GameState& gameState, IRewardObjectService& rewardObjects,
                   IObsoleteEntitiesService& obsolete);

    IEntityMap& Map;
    // What the entities of this pass went into; made for the first of them.
    std::shared_ptr<RewardObject> DisplacedRewardObject;

    // The nearest block of open cells that all pass the test, and that is accepted as a whole.
    std::optional<CellBlock> FindClosestBlock(CellBlock from, CellTest test) const;
    std::optional<CellBlock> FindClosestBlock(CellBlock from, CellTest test,
                                              engine::FunctionRef<bool(CellBlock)> accept) const;
    engine::Vector2 WorldPositionOf(const GameEntity& entity) const;

    // One unit. The position counts only for the first; without one the reward object appears at its usual place.
    void AddToRewardObject(const std::string& id, engine::Vector2 spawnPosition = {});
    // For an entity that was never put on the board: its saved record goes.
    void DiscardEntity(const EntityPtr& entity);
    void RemoveEntityFromStates(const EntityPtr& entity);
    // Takes the entity that stands on a cell, if any, into the reward object.
    void ClearCell(engine::Vector2Int cell);

    // Puts a displaced entity on the board.
    void AddEntityToStates(const EntityPtr& entity, engine::Vector2Int cell);
    // Moves an entity whose view is still to come.
    void ShiftEntity(const EntityPtr& entity, engine::Vector2Int cell);
    // Moves an entity and its view.
    void MoveEntity(const EntityPtr& entity, engine::Vector2Int cell);
    // The same to the nearest land, where it may have to wait for whoever stands there.
    void WaitForRoom(const EntityPtr& entity);

private:
    void ShowMove(const EntityPtr& entity);

    GameState& _gameState;
    IRewardObjectService& _rewardObjects;
    IObsoleteEntitiesService& _obsolete;
};

}  // namespace game
