#include "board/entities/timer_commands.h"

#include "economy/currencies/time_calculation_service.h"
#include "engine/records/define.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/workers/worker.h"

DEFINE_RECORD(game::AssignUpdatableCommand)
DEFINE_RECORD(game::RestartTimerCommand)

namespace game {

using namespace engine;

Task<> AssignUpdatableCommandHandler::Process(AssignUpdatableCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    auto worker = std::make_shared<Worker>();
    worker->AssignedEntity = entity;
    worker->Updatable = &entity->Get<IUpdatableEntity>();
    worker->Updatable->IsActive = true;
    RefreshVisual(*entity);
    _state.Updatables().push_back(std::move(worker));
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    co_return;
}

Task<> RestartTimerCommandHandler::Process(RestartTimerCommand& command, const CommandContext&) {
    auto& timer = command.Entity->Get<IUpdatableEntity>();
    bool isReduced = command.Entity->Type == EntityType::Stub;
    timer.TimeLeft = isReduced ? _times.GetActualCompletionTime(timer.TotalTime) : timer.TotalTime;
    co_return;
}

}  // namespace game
