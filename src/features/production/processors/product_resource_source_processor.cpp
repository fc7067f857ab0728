/*
 * Collects a source in two ways, chosen by its IsFinished flag. While the flag is unset, a harvest
 * draws rewards, drops them, advances the source and starts its timer again. Once an advance has
 * set the flag, the timer is left alone, and the next collection uses the source up through the
 * finish command. Both ways reserve cells before they change the source, and create the rewards as
 * their last step.
 */
#include "features/production/processors/product_resource_source_processor.h"

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "board/entities/timer_commands.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "features/production/commands/finish_production_command.h"
#include "features/production/commands/process_product_source_command.h"
#include "features/production/drop_request.h"
#include "features/production/processors/production_actions.h"
#include "features/production/producing_helper.h"
#include "features/production/views/product_resource_source_view_visual.h"
#include "features/production/views/resource_source_view_visual.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/visual_of.h"

namespace game {

using namespace engine;

Task<> ProductResourceSourceProcessor::ProcessFinish(EntityPtr entity) {
    return entity->Get<ProductSourceComponent>().IsFinished ? UseUp(entity) : Harvest(entity);
}

Task<> ProductResourceSourceProcessor::Harvest(EntityPtr entity) {
    // A level that grows again doesn't pass through ProcessStart, where rewards are otherwise
    // drawn, so they are drawn here, before the search for cells reads the list.
    CalculateEntityRewardsCommand draw{entity};
    co_await _commands.ExecuteWithoutSave(std::move(draw));
    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    DropRequest drop = co_await _helper.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSource,
                                                         kFinishProductSourceAction);
    // Plays for a full drop as well as a partial one, so it has to come before the early return.
    if (auto* visual = VisualOf<ProductResourceSourceViewVisual>(*entity); visual && drop.HasDrop())
        visual->PlayEject();
    if (drop.DropFinished()) co_return;

    // Filled in before the advance command, so that it carries the rewards and position of the
    // level just harvested.
    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kFinishProductSourceAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
    _helper.SendGeneratorAnalytics(*entity, "drop");
    ProcessProductSourceCommand advance{entity};
    co_await _commands.ExecuteWithoutSave(std::move(advance));
    // Read after the advance command, which may have set the flag. If it is still unset, the timer
    // runs again at once, with no price and no worker; otherwise the source waits for a start
    // through ProcessStart.
    if (!entity->Get<ProductSourceComponent>().IsFinished) {
        AssignUpdatableCommand grow{entity};
        co_await _commands.ExecuteWithoutSave(std::move(grow));
    }
    co_await _helper.CreateRewards(std::move(create));
}

Task<> ProductResourceSourceProcessor::UseUp(EntityPtr entity) {
    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    DropRequest drop = co_await _helper.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSource,
                                                         kFinishResourceSourceAction);
    // Leaving here skips the finish command, so IsFinished stays set and the next tap comes back
    // to UseUp with what is left in the list.
    if (drop.DropFinished()) {
        if (auto* visual = VisualOf<ResourceSourceViewVisual>(*entity); visual && drop.HasDrop()) visual->PlaySpawn();
        co_return;
    }

    // These items aren't reported to analytics, so there is no action.
    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Source = kFinishResourceSourceAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSourceWithCustomLast};
    // Listeners to this event still find the source as it was; those of the event after the finish
    // command find it finished, but its rewards not yet created.
    _events.Trigger<BeforeProductionFinished>(entity);
    FinishProductionCommand finish{entity, kSourceFade};
    co_await _commands.ExecuteWithoutSave(std::move(finish));
    _events.Trigger<AfterProductionFinishedEvent>(entity);
    co_await _helper.CreateRewards(std::move(create));
}

}  // namespace game
