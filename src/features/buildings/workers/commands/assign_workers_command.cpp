#include "features/buildings/workers/commands/assign_workers_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "simulation/workers/worker_group.h"

DEFINE_RECORD(game::AssignWorkersCommand)

namespace game {

using namespace engine;

Task<> AssignWorkersCommandHandler::Process(AssignWorkersCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    for (const auto& worker : command.Workers) _state.WorkerGroup->AssignWorker(worker, entity);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    if (command.SpawnWorkerView) _state.WorkersToSpawn.push_back({entity, static_cast<int>(command.Workers.size())});
    _state.ViewsToUpdate.push_back({entity, ViewVisualUpdateMethod{}});
    // Only these are sent to analytics later. For others, the entry would stay in the save for ever.
    if (IsResourceSourceType(entity->Type))
        _analyticsData.Data->WorkerAssignmentCombinations[entity->Index] = "free_worker";
    co_return;
}

}  // namespace game
