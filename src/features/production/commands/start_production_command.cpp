/*
 * Switches a producer to InProgress, queues an update of its view and marks it as changed. Level,
 * rewards and timer are left as they are.
 */
#include "features/production/commands/start_production_command.h"

#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"

DEFINE_RECORD(game::StartProductionCommand)

namespace game {

using namespace engine;

Task<> StartProductionCommandHandler::Process(StartProductionCommand& command, const CommandContext&) {
    command.Entity->Get<IProducingComponent>().State = ProducingState::InProgress;
    // The entry holds the entity and the kind of update; the view itself isn't touched here.
    _state.ViewsToUpdate.push_back({command.Entity, ViewVisualUpdateMethod{}});
    _state.DirtyStates.Add(command.Entity, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
