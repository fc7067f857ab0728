#pragma once

#include <vector>

#include "engine/container/injected.h"
#include "map/grid/cell_block.h"

namespace game {

class GameEntity;
class GameState;
class ICommandsProcessor;
class IMap;
class ObstructedEntitiesDataProvider;

// Entities on whose cells another object stands. They keep their position, hold no cells, and wait.
class ObstructedEntitiesService {
public:
    ObstructedEntitiesService(GameState& gameState, ObstructedEntitiesDataProvider& data, ICommandsProcessor& commands,
                              engine::Lazy<IMap> map);

    void AddEntity(GameEntity& entity);
    void RemoveEntity(GameEntity& entity);

    bool IsEntityObstructed(const GameEntity* entity) const;
    bool IsPointHasObstructedEntity(engine::Vector2Int cell) const { return GetEntity(cell) != nullptr; }
    // The one that has waited longest for the cell, or null.
    GameEntity* GetEntity(engine::Vector2Int cell) const;
    // The cells that are waited for: for those who ask about many.
    std::vector<CellBlock> GetBlocks() const;

    // Puts back every entity whose cells are free again.
    void UpdateEntitiesStates();

private:
    const std::vector<int>& Indices() const;
    GameEntity* FindEntity(int index) const;

    GameState& _gameState;
    ObstructedEntitiesDataProvider& _data;
    ICommandsProcessor& _commands;
    engine::Lazy<IMap> _map;
};

}  // namespace game
