#pragma once

#include <memory>
#include <vector>

#include "simulation/workers/worker.h"

namespace game {

class IEventProvider;

// The workers of a map, and the timers that run without a worker.
class WorkerGroup {
public:
    explicit WorkerGroup(IEventProvider& events) : _events(events) {}

    std::vector<std::shared_ptr<Worker>> Workers;     // the save refers to them by their index
    std::vector<std::shared_ptr<Worker>> Updatables;  // these aren't real workers

    int TotalWorkerCount() const { return static_cast<int>(Workers.size()); }
    int FreeWorkerCount() const;
    // Null when all workers are busy.
    std::shared_ptr<Worker> GetFreeWorker() const;
    // At most this many.
    std::vector<std::shared_ptr<Worker>> GetFreeWorkers(int count) const;

    // Starts the entity's timer. Throws when it has none.
    void AssignWorker(std::shared_ptr<Worker> worker, EntityPtr entity);
    // Ends the timer. The caller must remove the entry from Updatables.
    void ReleaseWorker(std::shared_ptr<Worker> worker);

private:
    IEventProvider& _events;
};

}  // namespace game
