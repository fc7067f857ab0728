/*
 * Decides what a drop does by trying the uses in a fixed order: missing house part, house upgrade,
 * aviary, super worker, target booster and, if none fits, a plain move. The first match wins. All
 * but the super worker need the dragged entity to be the one the map finds on its old cell.
 */
#pragma once

#include "engine/container/injected.h"
#include "engine/tasks/task.h"

namespace game {

class EntityChainService;
class GameEntity;
class GameState;
class IAviaryActions;
class ICommandsProcessor;
class IEntityBoosterService;
class IEntityMap;
class IHouseActions;
class IToasts;
class IWorkerAssignmentService;
class WorkerService;

// The drop of a dragged entity: it is used on the entity below, or else moved.
class MoveActions {
public:
    MoveActions(GameState& state, IEntityMap& map, ICommandsProcessor& commands, WorkerService& workers,
                IWorkerAssignmentService& assignment, IEntityBoosterService& boosters, IHouseActions& houses,
                IAviaryActions& aviaries, const EntityChainService& chains, engine::Lazy<IToasts> toasts)
        : _state(state),
          _map(map),
          _commands(commands),
          _workers(workers),
          _assignment(assignment),
          _boosters(boosters),
          _houses(houses),
          _aviaries(aviaries),
          _chains(chains),
          _toasts(toasts) {}

    // Does nothing if no entity is found for the old cell, or if the new cell doesn't exist or
    // isn't accessible.
    engine::Task<> Move(int oldX, int oldY, int x, int y);

private:
    void SayWhatIsMissing(const GameEntity& item, const GameEntity& target);

    GameState& _state;
    IEntityMap& _map;
    ICommandsProcessor& _commands;
    WorkerService& _workers;
    IWorkerAssignmentService& _assignment;
    IEntityBoosterService& _boosters;
    IHouseActions& _houses;
    IAviaryActions& _aviaries;
    const EntityChainService& _chains;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
