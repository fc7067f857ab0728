#pragma once

#include <memory>

#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class GameState;
class IEntityMap;
class IEventProvider;
class IMapObject;
class IWorkerAssignmentService;
class TimeCalculationService;

// The common part of the two commands that start a super worker's task.
class SuperWorkerTaskStarter {
public:
    SuperWorkerTaskStarter(GameState& state, IEntityMap& map, TimeCalculationService& times,
                           IWorkerAssignmentService& assignment, IEventProvider& events)
        : _state(state), _map(map), _times(times), _assignment(assignment), _events(events) {}

    void Start(const EntityPtr& target, const EntityPtr& superWorker);

private:
    // Returns the object that reserves his cell meanwhile.
    std::shared_ptr<IMapObject> TakeOffTheMap(GameEntity& superWorker, const GameEntity& target);

    GameState& _state;
    IEntityMap& _map;
    TimeCalculationService& _times;
    IWorkerAssignmentService& _assignment;
    IEventProvider& _events;
};

}  // namespace game
