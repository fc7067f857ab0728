#include "features/buildings/workers/commands/assign_super_worker_command.h"

#include "engine/records/define.h"
#include "features/buildings/workers/commands/super_worker_task_starter.h"
#include "framework/commands/command_context.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::AssignSuperWorkerCommand)

namespace game {

using namespace engine;

Task<> AssignSuperWorkerCommandHandler::Process(AssignSuperWorkerCommand& command, const CommandContext&) {
    _starter.Start(command.Target, command.SuperWorker);
    co_return;
}

}  // namespace game
