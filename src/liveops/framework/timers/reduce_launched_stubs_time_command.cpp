/*
 * Goes through the workers and shortens the timer of each stub that one of them is assigned to.
 * Workers without an entity, or with another type of entity, are skipped.
 */
#include "liveops/framework/timers/reduce_launched_stubs_time_command.h"

#include "economy/currencies/time_calculation_service.h"
#include "engine/records/define.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker.h"

DEFINE_RECORD(game::ReduceLaunchedStubsTimeCommand)

namespace game {

using namespace engine;

Task<> ReduceLaunchedStubsTimeCommandHandler::Process(ReduceLaunchedStubsTimeCommand&, const CommandContext&) {
    for (const auto& worker : _state.Workers()) {
        const EntityPtr& entity = worker->AssignedEntity;
        if (!entity || entity->Type != EntityType::Stub) continue;
        auto& timer = entity->Get<IUpdatableEntity>();
        // Takes off what the current modifier saves on the whole timer: with a total of 100, an
        // actual time of 70 and 40 left, 10 remain. TotalTime is unchanged, so a second run would
        // take the 30 off again.
        timer.TimeLeft -= timer.TotalTime - _times.GetActualCompletionTime(timer.TotalTime);
        _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
    co_return;
}

}  // namespace game
