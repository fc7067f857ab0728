/*
 * Declares the collecting of items by a tap. CollectEntities chooses one of the private paths, and
 * the paths with a flight end in CollectAfterFlight. The board can change while a flight is
 * awaited, so what was gathered before it has to be checked again after it.
 */
#pragma once

#include "board/entities/collect_entities_command.h"
#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameEntity;
class GameState;
class IAddedResourcesUIManager;
class ICommandsProcessor;
class IEntityMap;
class IUIAnimationsManager;
class MapLevelService;

// Replaces items by what they are worth, when their icons have flown to the HUD.
class CollectActions {
public:
    CollectActions(GameState& state, IEntityMap& map, ICommandsProcessor& commands, MapLevelService& levels,
                   AnalyticsService& analytics, engine::Lazy<IUIAnimationsManager> flights,
                   engine::Lazy<IAddedResourcesUIManager> addedResources)
        : _state(state),
          _map(map),
          _commands(commands),
          _levels(levels),
          _analytics(analytics),
          _flights(flights),
          _addedResources(addedResources) {}

    // With force, a Collectable is taken even if it could still be merged. The flag makes no
    // difference to other types.
    engine::Task<> CollectEntities(int x, int y, bool force);

private:
    // One tap collects all items of the same type.
    engine::Task<> Sweep(EntityPtr tapped, engine::Vector2Int cell);
    // The tapped entity selects the target of the flight, and swept holds what flies, in the order
    // of leaving.
    engine::Task<> SendSweepToUI(const GameEntity& tapped, const Entities& swept);
    engine::Task<> CollectOne(EntityPtr entity, engine::Vector2Int cell);
    engine::Task<> CollectHealingItem(EntityPtr entity, engine::Vector2Int cell);
    // Takes the command by value because it removes entities from it and then moves it to the
    // processor.
    engine::Task<> CollectAfterFlight(CollectEntitiesCommand command);
    void ShowGain(const EntityPtr& entity);

    GameState& _state;
    IEntityMap& _map;
    ICommandsProcessor& _commands;
    MapLevelService& _levels;
    AnalyticsService& _analytics;
    engine::Lazy<IUIAnimationsManager> _flights;
    engine::Lazy<IAddedResourcesUIManager> _addedResources;
};

}  // namespace game
