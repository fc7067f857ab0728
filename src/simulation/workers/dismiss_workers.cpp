#include "simulation/workers/dismiss_workers.h"

#include <algorithm>

#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/workers/worker_group.h"

namespace game {

void DismissWorkersOf(GameState& state, const GameEntity& entity) {
    auto tends = [&](const std::shared_ptr<Worker>& worker) { return worker->AssignedEntity.get() == &entity; };
    std::erase_if(state.Updatables(), tends);

    // Sought anew each time: a listener of the release may add a worker or take one away.
    for (;;) {
        auto workers = state.Workers();
        auto found = std::ranges::find_if(workers, tends);
        if (found == workers.end()) return;
        state.WorkersToRemove.push_back({entity.View});
        state.WorkerGroup->ReleaseWorker(*found);
    }
}

}  // namespace game
