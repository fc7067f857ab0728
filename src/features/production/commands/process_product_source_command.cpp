/*
 * Moves a product source on after its use: it announces the use, raises the level, restarts the
 * timer, and then refreshes the view and marks the entity as changed.
 */
#include "features/production/commands/process_product_source_command.h"

#include "engine/records/define.h"
#include "features/production/commands/next_level.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_router.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::ProcessProductSourceCommand)

namespace game {

using namespace engine;

Task<> ProcessProductSourceCommandHandler::Process(ProcessProductSourceCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    // Sent before GoToNextLevel, which raises the level and clears the rewards.
    _events.Trigger<SourceUsedEvent>(entity);
    GoToNextLevel(*entity, _creator);
    auto& timer = entity->Get<IUpdatableEntity>();
    timer.IsFinished = false;
    // TotalTime is read after the level step: if it is 30 by then, the timer starts again from 30.
    timer.TimeLeft = timer.TotalTime;
    RefreshVisual(*entity);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    co_return;
}

}  // namespace game
