#include "features/buildings/workers/commands/assign_worker_and_super_worker_command.h"

#include "engine/records/define.h"
#include "features/buildings/workers/commands/super_worker_task_starter.h"
#include "framework/commands/command_context.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/workers/worker_group.h"

DEFINE_RECORD(game::AssignWorkerAndSuperWorkerCommand)

namespace game {

using namespace engine;

Task<> AssignWorkerAndSuperWorkerCommandHandler::Process(AssignWorkerAndSuperWorkerCommand& command,
                                                         const CommandContext&) {
    _state.WorkerGroup->AssignWorker(command.Worker, command.Target);
    _state.WorkersToSpawn.push_back({command.Target, 1});
    _starter.Start(command.Target, command.SuperWorker);
    _analyticsData.Data->WorkerAssignmentCombinations[command.Target->Index] = "superworker/free_worker";
    co_return;
}

}  // namespace game
