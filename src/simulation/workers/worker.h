#pragma once

#include <optional>

#include "engine/records/describe.h"
#include "simulation/workers/completed_task_data.h"

namespace game {

struct IUpdatableEntity;

// Runs the timer of one entity: one of the level's builders, or an unseen "updatable".
struct Worker {
    EntityPtr AssignedEntity;               // none: free
    IUpdatableEntity* Updatable = nullptr;  // the timer of that entity
    float SpendTime = 0;                    // seconds on the current task
    std::optional<CompletedWorkerTaskData> CompletedTaskData;
    RECORD(Worker, SpendTime, AssignedEntity)

    bool IsFree() const { return !AssignedEntity; }
    // Takes the seconds off the timer.
    void Work(float seconds);

private:
    friend class WorkerGroup;
    float _roundedOff = 0;  // what the timer's float was too coarse to take off so far
};

}  // namespace game
