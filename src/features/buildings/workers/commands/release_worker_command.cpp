#include "features/buildings/workers/commands/release_worker_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/entities/i_entity_creator.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/workers/worker_group.h"

DEFINE_RECORD(game::ReleaseWorkerCommand)

namespace game {

using namespace engine;

Task<> ReleaseWorkerCommandHandler::Process(ReleaseWorkerCommand& command, const CommandContext&) {
    EntityPtr entity = command.Worker->AssignedEntity;
    _state.WorkerGroup->ReleaseWorker(command.Worker);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    _creator.UpdateComponents(*entity);
    _creator.FinishUpdatable(*entity);
    RefreshVisual(*entity);
    co_return;
}

}  // namespace game
