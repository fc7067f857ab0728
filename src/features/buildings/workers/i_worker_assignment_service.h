#pragma once

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// Chooses who runs an entity's timer: workers of this map, a super worker, or a plain timer.
class IWorkerAssignmentService {
public:
    virtual ~IWorkerAssignmentService() = default;

    // Call CanAssignWorker before.
    virtual engine::Task<> AssignWorker(EntityPtr target) = 0;
    virtual bool HasWorkersFor(const GameEntity& target) const = 0;
    // Unlike the function above, this one tells the player why it isn't possible.
    virtual bool CanAssignWorker(const EntityPtr& target) = 0;
    // Uses the first super worker who is free. Does nothing when there is none.
    virtual engine::Task<> AssignSuperWorker(EntityPtr target) = 0;
    // Does nothing without a super worker, or if the target has one already.
    virtual engine::Task<> AssignSuperWorker(EntityPtr target, EntityPtr superWorker) = 0;
    virtual bool CanAssignSuperWorker() const = 0;
    // How many seconds of the timer pass in a real second.
    virtual float GetSuperWorkerSpeed(float workerTimeLeft, float targetTimeLeft) const = 0;
    // False on a map without workers. There, all timers run by themselves.
    virtual bool IsMapSimulateWorkersAssignment() const = 0;
};

}  // namespace game
