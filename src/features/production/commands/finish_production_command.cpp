/*
 * Ends one round of a source. On the last level the entity is destroyed with the view method from
 * the command; otherwise it goes idle on the next level, and its view and dirty state follow.
 */
#include "features/production/commands/finish_production_command.h"

#include "engine/records/define.h"
#include "features/production/commands/next_level.h"
#include "features/production/processors/production_actions.h"
#include "framework/commands/command_context.h"
#include "save/config/entity_type.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"

DEFINE_RECORD(game::FinishProductionCommand)

namespace game {

using namespace engine;

Task<> FinishProductionCommandHandler::Process(FinishProductionCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    auto& producer = entity->Get<IProducingComponent>();
    // Must be asked before GoToNextLevel, which raises the current level.
    if (producer.IsOnLastLevel()) {
        bool isProductSource = entity->Type == EntityType::ProductResourceSource;
        _entities.Destroy(entity)
            .WithView(command.ViewDestroyMethod)
            .WithAnalytics(isProductSource ? kFinishProductSourceAction : kFinishResourceSourceAction)
            .Destroy();
        // A destroyed entity needs no new level, so the refresh and the dirty mark below are
        // skipped.
        co_return;
    }

    // first: the timer takes the new duration only when it isn't finished
    entity->Get<IUpdatableEntity>().IsFinished = false;
    // The new level waits for a start, while SetProductionCooldownCommand goes straight to
    // InProgress.
    producer.State = ProducingState::Idle;
    GoToNextLevel(*entity, _creator);
    RefreshVisual(*entity);
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);
}

}  // namespace game
