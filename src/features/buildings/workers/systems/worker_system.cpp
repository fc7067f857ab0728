/*
 * Runs two countdown passes per update, first over assigned workers and then over updatables, and
 * releases those whose time left has dropped below zero. Both passes gather the finished ones in a
 * local list and release them after the loop, so the lists in the game state aren't changed while
 * they are walked. Release is the shared last step and goes through the command processor.
 */
#include "features/buildings/workers/systems/worker_system.h"

#include <algorithm>
#include <ranges>

#include "features/buildings/workers/commands/release_worker_command.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/workers/worker.h"
#include "simulation/workers/worker_queries.h"

namespace game {

void WorkerSystem::DoUpdate(float elapsed) {
    UpdateWorkers(elapsed);
    UpdateUpdatables(elapsed);
}

// First finds all workers whose time is over, and only then releases them: a release sets the shared timer to 0, and
// listeners may change the lists.
void WorkerSystem::UpdateWorkers(float elapsed) {
    _updatedEntities.clear();
    std::vector<std::pair<std::shared_ptr<Worker>, EntityPtr>> done;
    for (const auto& worker : std::views::reverse(_state.Workers())) {
        const EntityPtr& entity = worker->AssignedEntity;
        if (!entity) continue;
        // Workers at the same entity share its timer, so it may advance once per update: with
        // three workers and 1 second elapsed it loses 1, not 3. The target of a super worker isn't
        // advanced here, but the check below still applies to it.
        if (std::ranges::count(_updatedEntities, entity->Index) == 0 && !IsSuperWorkerTarget(_state, *entity)) {
            worker->Work(elapsed);
            _updatedEntities.push_back(entity->Index);
        }
        if (worker->Updatable->TimeLeft < 0) done.emplace_back(worker, entity);
    }

    for (const auto& [worker, entity] : done) {
        // An earlier release in this loop may have freed this worker or sent him elsewhere.
        if (worker->AssignedEntity != entity) continue;
        _state.WorkersToRemove.push_back({entity->View});
        Release(worker);
    }
}

void WorkerSystem::UpdateUpdatables(float elapsed) {
    std::vector<std::shared_ptr<Worker>> done;
    for (const auto& timer : std::views::reverse(_state.Updatables())) {
        if (timer->IsFree()) continue;
        timer->Work(elapsed);
        if (timer->Updatable->TimeLeft < 0) done.push_back(timer);
    }

    for (const auto& timer : done) {
        // Erased before the release. If a listener has already taken it off the list, it isn't
        // released again.
        bool wasStillListed = std::erase(_state.Updatables(), timer) > 0;
        if (wasStillListed) Release(timer);
    }
}

void WorkerSystem::Release(const std::shared_ptr<Worker>& worker) {
    _commands.Execute(ReleaseWorkerCommand{worker}).Forget();
    worker->SpendTime = 0;
}

}  // namespace game
