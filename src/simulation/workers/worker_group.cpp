/*
 * Binds workers to the timers of entities and frees them again. AssignWorker and ReleaseWorker
 * form a pair: the first activates the timer and fills the worker's links to it, the second clears
 * them, marks the timer as finished and leaves a record of the task.
 */
#include "simulation/workers/worker_group.h"

#include <algorithm>
#include <stdexcept>

#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

int WorkerGroup::FreeWorkerCount() const { return static_cast<int>(std::ranges::count_if(Workers, &Worker::IsFree)); }

std::shared_ptr<Worker> WorkerGroup::GetFreeWorker() const {
    auto found = std::ranges::find_if(Workers, &Worker::IsFree);
    return found != Workers.end() ? *found : nullptr;
}

// The workers come in the order of the list. A count of zero or less gives an empty result, and
// too few free workers give a shorter one.
std::vector<std::shared_ptr<Worker>> WorkerGroup::GetFreeWorkers(int count) const {
    std::vector<std::shared_ptr<Worker>> free;
    for (const auto& worker : Workers) {
        if (worker->IsFree() && std::ssize(free) < count) free.push_back(worker);
    }
    return free;
}

void WorkerGroup::AssignWorker(std::shared_ptr<Worker> worker, EntityPtr entity) {
    // Comes first because it throws for an entity without a timer: the worker is then still
    // unchanged.
    worker->Updatable = &entity->Get<IUpdatableEntity>();
    worker->Updatable->IsActive = true;
    worker->AssignedEntity = std::move(entity);
    worker->CompletedTaskData.reset();
    _events.Trigger<WorkerStatusChangedEvent>(worker);
}

void WorkerGroup::ReleaseWorker(std::shared_ptr<Worker> worker) {
    if (!worker->Updatable) throw std::logic_error("A worker without a task can't be released.");
    // Clearing the pointer here makes a second release of the same worker throw.
    IUpdatableEntity& timer = *std::exchange(worker->Updatable, nullptr);
    // Must come before SpendTime is reset. A task of 60 seconds released after 20 is recorded with
    // 60 and 20, and its timer still ends as finished with no time left.
    worker->CompletedTaskData = {timer.TotalTime, worker->SpendTime, std::move(worker->AssignedEntity)};
    worker->SpendTime = 0;
    worker->_roundedOff = 0;
    timer.TimeLeft = 0;
    timer.IsActive = false;
    timer.IsFinished = true;
    // Entries of Updatables end without this event. It comes last, so listeners see the worker
    // already free.
    if (std::ranges::find(Workers, worker) != Workers.end()) _events.Trigger<WorkerStatusChangedEvent>(worker);
}

}  // namespace game
