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

// Manages entities on whose cells another object stands. They keep their position, but hold no cells until these are
// free.
class ObstructedEntitiesService {
public:
    ObstructedEntitiesService(GameState& gameState, ObstructedEntitiesDataProvider& data, ICommandsProcessor& commands,
                              engine::Lazy<IMap> map);

    void AddEntity(GameEntity& entity);
    void RemoveEntity(GameEntity& entity);

    bool IsEntityObstructed(const GameEntity* entity) const;
    bool IsPointHasObstructedEntity(engine::Vector2Int cell) const { return GetEntity(cell) != nullptr; }
    // The entity that has waited for this cell for the longest time, or null.
    GameEntity* GetEntity(engine::Vector2Int cell) const;
    // All cells for which entities wait. Use this when you need to check many cells.
    std::vector<CellBlock> GetBlocks() const;

    // Places every entity whose cells are free again.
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
