/*
 * Collects a charge from a generator and reports its starts and finishes. Cells are reserved
 * first, and unless the whole charge fits, the generator isn't finished and keeps what is left. On
 * a full drop come the event, the reports and the finish command, and the rewards are created
 * last. Starting is left to the base class, which calls OnStarted at its end.
 */
#include "features/production/processors/source_generator_processor.h"

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "features/production/commands/finish_generator_command.h"
#include "features/production/drop_request.h"
#include "features/production/processors/production_actions.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entity_type.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void SourceGeneratorProcessor::OnStarted(const GameEntity& entity) {
    // One type has a start report of its own; for the others nothing is sent here.
    if (entity.Type == EntityType::StaticRandomSourceGenerator) _helper.SendTotemStartAnalytics(entity);
}

Task<> SourceGeneratorProcessor::ProcessFinish(EntityPtr entity) {
    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    DropRequest drop = co_await _helper.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSource,
                                                         kFinishSourceGeneratorAction);
    // Stands before the early return so that a partial drop is animated too. The view can be null,
    // and then the drop goes on without the animation.
    if (drop.HasDrop() && entity->View) entity->View->Effects->PlayAnimation("EjectEntities");
    // After a partial drop the remaining units are still in the entity's list, and the next call
    // tries to place them.
    if (drop.DropFinished()) co_return;

    // Built before the finish command runs, so that it holds the rewards of this charge whatever
    // that command does to the entity.
    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kFinishSourceGeneratorAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
    _events.Trigger<SourceGeneratorFinished>(entity);
    // This type gets two reports for one finish: its own and the general "recharge" one below.
    if (entity->Type == EntityType::StaticRandomSourceGenerator) _helper.SendTotemFinishAnalytics(*entity);
    _helper.SendGeneratorAnalytics(*entity, "recharge");
    FinishGeneratorCommand finish{entity};
    co_await _commands.ExecuteWithoutSave(std::move(finish));
    co_await _helper.CreateRewards(std::move(create));
}

}  // namespace game
