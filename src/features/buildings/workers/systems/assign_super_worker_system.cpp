#include "features/buildings/workers/systems/assign_super_worker_system.h"

#include "features/buildings/workers/commands/assign_super_worker_command.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/take_first.h"
#include "simulation/requests/view_requests.h"

namespace game {

void AssignSuperWorkerSystem::DoUpdate(float) {
    if (!_state.SuperWorkersToAssign.empty() && !_busy) AssignQueued().Forget();
}

engine::Task<> AssignSuperWorkerSystem::AssignQueued() {
    BusyFlag::Raised busy(_busy);
    while (!_state.SuperWorkersToAssign.empty()) {
        SuperWorkerRequest request = TakeFirst(_state.SuperWorkersToAssign);
        if (!request.Target->Get<IUpdatableEntity>().IsActive) continue;  // it has finished while the player was away
        AssignSuperWorkerCommand command{.Target = request.Target, .SuperWorker = request.SuperWorker};
        co_await _commands.Execute(std::move(command));
    }
}

}  // namespace game
