#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

// The last task that a worker has finished. It is kept to show it.
struct CompletedWorkerTaskData {
    float TotalTime = 0;
    float TimeSpend = 0;
    EntityPtr PrevAssignedEntity;
};
using CompletedSuperWorkerTaskData = CompletedWorkerTaskData;

}  // namespace game
