#pragma once

#include <optional>

#include "engine/records/describe.h"
#include "simulation/workers/completed_task_data.h"

namespace game {

struct IUpdatableEntity;

// Runs the timer of one entity. It is either one of the map's workers, or an invisible "updatable".
struct Worker {
    EntityPtr AssignedEntity;               // null when he is free
    IUpdatableEntity* Updatable = nullptr;  // the timer of that entity
    float SpendTime = 0;                    // how many seconds the present task has taken
    std::optional<CompletedWorkerTaskData> CompletedTaskData;
    RECORD(Worker, SpendTime, AssignedEntity)

    bool IsFree() const { return !AssignedEntity; }
    // Subtracts the seconds from the timer.
    void Work(float seconds);

private:
    friend class WorkerGroup;
    float _roundedOff = 0;  // what couldn't be subtracted yet, because a float isn't exact enough
};

}  // namespace game
