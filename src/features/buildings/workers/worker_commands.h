#pragma once

#include <memory>

#include "engine/records/describe.h"
#include "simulation/entities/entity_ptr.h"

// What the worker systems execute.
namespace game {

struct SuperWorkerTask;
struct Worker;

// Frees a worker or an updatable whose time has run out.
struct ReleaseWorkerCommand {
    std::shared_ptr<game::Worker> Worker;
    RECORD(ReleaseWorkerCommand, Worker)
};

struct AssignSuperWorkerCommand {
    EntityPtr Target;
    EntityPtr SuperWorker;
    RECORD(AssignSuperWorkerCommand, Target, SuperWorker)
};

struct FinishSuperWorkerCommand {
    std::shared_ptr<SuperWorkerTask> Task;
    RECORD(FinishSuperWorkerCommand, Task)
};

}  // namespace game
