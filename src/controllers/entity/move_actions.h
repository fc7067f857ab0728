#pragma once

#include "engine/tasks/task.h"

namespace game {

class GameState;
class IAviaryActions;
class ICommandsProcessor;
class IEntityBoosterService;
class IEntityMap;
class IHouseActions;
class IWorkerAssignmentService;
class WorkerService;

// The drop of a dragged entity: it is used on what stands there, or else moved.
class MoveActions {
public:
    MoveActions(GameState& state, IEntityMap& map, ICommandsProcessor& commands, WorkerService& workers,
                IWorkerAssignmentService& assignment, IEntityBoosterService& boosters, IHouseActions& houses,
                IAviaryActions& aviaries)
        : _state(state),
          _map(map),
          _commands(commands),
          _workers(workers),
          _assignment(assignment),
          _boosters(boosters),
          _houses(houses),
          _aviaries(aviaries) {}

    engine::Task<> Move(int oldX, int oldY, int x, int y);

private:
    GameState& _state;
    IEntityMap& _map;
    ICommandsProcessor& _commands;
    WorkerService& _workers;
    IWorkerAssignmentService& _assignment;
    IEntityBoosterService& _boosters;
    IHouseActions& _houses;
    IAviaryActions& _aviaries;
};

}  // namespace game
