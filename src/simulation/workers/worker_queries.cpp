/*
 * Answers who is busy with an entity by searching the lists in the game state. Entities are
 * compared by address, so a free worker, whose pointer is null, matches none. Each call goes
 * through the lists anew and changes nothing.
 */
#include "simulation/workers/worker_queries.h"

#include <algorithm>

#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/super_worker_task.h"
#include "simulation/workers/worker_group.h"

namespace game {

using namespace engine;

// Without a worker group the answer is false. Super workers aren't considered here, since their
// tasks are in a list of their own.
bool IsTimerTended(const GameState& state, const GameEntity& entity) {
    auto tends = [&](const auto& worker) { return worker->AssignedEntity.get() == &entity; };
    return state.WorkerGroup && (std::ranges::any_of(state.WorkerGroup->Workers, tends) ||
                                 std::ranges::any_of(state.WorkerGroup->Updatables, tends));
}

bool IsSuperWorkerTarget(const GameState& state, const GameEntity& entity) {
    return std::ranges::any_of(state.SuperWorkerTasks,
                               [&](const auto& task) { return task->TargetEntity.get() == &entity; });
}

bool IsSuperWorkerAtWork(const GameState& state, const GameEntity& superWorker) {
    return std::ranges::any_of(state.SuperWorkerTasks,
                               [&](const auto& task) { return task->WorkerEntity.get() == &superWorker; });
}

}  // namespace game
