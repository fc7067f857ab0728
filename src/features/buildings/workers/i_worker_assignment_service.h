#pragma once

#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// Finds who runs an entity's timer: workers of the level's pool, a super worker, or a plain timer.
class IWorkerAssignmentService {
public:
    virtual ~IWorkerAssignmentService() = default;

    // Ask CanAssignWorker first.
    virtual engine::Task<> AssignWorker(EntityPtr target) = 0;
    virtual bool HasWorkersFor(const GameEntity& target) const = 0;
    // The same, but when it answers no, it has told the player.
    virtual bool CanAssignWorker(const EntityPtr& target) = 0;
    // The first free one, if there is any.
    virtual engine::Task<> AssignSuperWorker(EntityPtr target) = 0;
    // Nothing happens without a super worker, or for a target that has one already.
    virtual engine::Task<> AssignSuperWorker(EntityPtr target, EntityPtr superWorker) = 0;
    virtual bool CanAssignSuperWorker() const = 0;
    // Timer seconds a real second.
    virtual float GetSuperWorkerSpeed(float workerTimeLeft, float targetTimeLeft) const = 0;
    // False on a level without workers, where every timer runs by itself.
    virtual bool IsMapSimulateWorkersAssignment() const = 0;
};

}  // namespace game
