/*
 * Sends a source into its next level with production already running, then refreshes its view and
 * marks it as changed. On the last level it returns before it touches anything.
 */
#include "features/production/commands/set_production_cooldown_command.h"

#include "engine/records/define.h"
#include "features/production/commands/next_level.h"
#include "framework/commands/command_context.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::SetProductionCooldownCommand)

namespace game {

using namespace engine;

Task<> SetProductionCooldownCommandHandler::Process(SetProductionCooldownCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    auto& producer = entity->Get<IProducingComponent>();
    if (producer.IsOnLastLevel()) co_return;

    // The timer is optional here. Its flag is cleared before GoToNextLevel, because a finished
    // timer doesn't take the new duration.
    if (auto* timer = entity->Find<IUpdatableEntity>()) timer->IsFinished = false;
    producer.State = ProducingState::InProgress;
    GoToNextLevel(*entity, _creator);
    RefreshVisual(*entity);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
}

}  // namespace game
