/*
 * Puts a collected generator back to idle at its next level, marks it as changed and, if it has a
 * visual, queues an update of its view. The level step itself is shared with the other commands
 * through GoToNextLevel.
 */
#include "features/production/commands/finish_generator_command.h"

#include "engine/records/define.h"
#include "features/production/commands/next_level.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"

DEFINE_RECORD(game::FinishGeneratorCommand)

namespace game {

using namespace engine;

Task<> FinishGeneratorCommandHandler::Process(FinishGeneratorCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Generator;
    entity->Get<IProducingComponent>().State = ProducingState::Idle;
    GoToNextLevel(*entity, _creator);
    // Find may return null, so a generator without a timer is accepted.
    if (auto* timer = entity->Find<IUpdatableEntity>()) timer->IsFinished = false;
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    if (HasVisual(*entity)) _state.ViewsToUpdate.push_back({entity, ViewVisualUpdateMethod{}});
    // Nothing is awaited, but co_return makes the body a coroutine, which builds the Task.
    co_return;
}

}  // namespace game
