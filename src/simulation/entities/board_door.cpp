#include "simulation/entities/board_door.h"

#include <algorithm>

#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/workers/worker_group.h"

namespace game {

void DismissWorkersOf(GameState& state, const EntityPtr& entity) {
    if (!state.WorkerGroup) return;  // the level is still loading
    auto tends = [&](const std::shared_ptr<Worker>& worker) { return worker->AssignedEntity == entity; };
    std::erase_if(state.Updatables(), tends);
    std::erase_if(state.WorkersToSpawn, [&](const AttachWorkerRequest& request) { return request.Entity == entity; });

    // The search starts anew each time, because a listener may add or remove workers when one is released.
    for (;;) {
        auto workers = state.Workers();
        auto found = std::ranges::find_if(workers, tends);
        if (found == workers.end()) return;
        state.WorkersToRemove.push_back({entity->View});
        state.WorkerGroup->ReleaseWorker(*found);
    }
}

void EnterBoard(GameState& state, const EntityPtr& entity, std::optional<ViewSpawnMethod> view,
                std::optional<EntityDirtyState> mark) {
    state.Entities.push_back(entity);
    if (mark) state.DirtyStates.Add(entity, *mark);
    if (view) state.ViewsToSpawn.push_back({entity, std::move(*view)});
}

void LeaveBoard(GameState& state, const EntityPtr& entity, std::optional<ViewDestroyMethod> view) {
    EntityPtr leaving = entity;  // a copy, because the argument may be an element of the list
    std::erase(state.Entities, leaving);
    state.DirtyStates.Add(leaving, EntityDirtyState::Remove);
    DismissWorkersOf(state, leaving);
    WithdrawView(state, leaving, std::move(view));
}

void WithdrawView(GameState& state, const EntityPtr& entity, std::optional<ViewDestroyMethod> method) {
    std::erase_if(state.ViewsToSpawn, [&](const ViewSpawnRequest& request) { return request.Entity == entity; });
    if (method && entity->View) state.ViewsToRemove.push_back({entity->View, std::move(*method)});
}

}  // namespace game
