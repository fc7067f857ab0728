#pragma once

#include <memory>
#include <vector>

#include "simulation/workers/worker.h"

namespace game {

class IEventProvider;

// The workers of a level, and the timers that run without one.
class WorkerGroup {
public:
    explicit WorkerGroup(IEventProvider& events) : _events(events) {}

    std::vector<std::shared_ptr<Worker>> Workers;     // the save refers to them by their place
    std::vector<std::shared_ptr<Worker>> Updatables;  // these don't count as workers

    int TotalWorkerCount() const { return static_cast<int>(Workers.size()); }
    int FreeWorkerCount() const;
    // Null when all are busy.
    std::shared_ptr<Worker> GetFreeWorker() const;
    // At most so many.
    std::vector<std::shared_ptr<Worker>> GetFreeWorkers(int count) const;

    // Starts the entity's timer; throws when it has none.
    void AssignWorker(std::shared_ptr<Worker> worker, EntityPtr entity);
    // Finishes the timer. Taking an entry out of Updatables is the caller's part.
    void ReleaseWorker(std::shared_ptr<Worker> worker);

private:
    IEventProvider& _events;
};

}  // namespace game
