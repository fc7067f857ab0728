/*
 * Collects one level of a source. ProcessFinish first asks the helper for cells: when the board
 * takes nothing or just a part, the source stays as it is and waits for another tap. When
 * everything fits, it runs the finish command between two events, lets the subclass report the
 * level and clean up after the last one, and at the end creates the rewards in the cells reserved
 * at the start.
 */
#include "features/production/processors/harvested_source_processor.h"

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "features/production/commands/finish_production_command.h"
#include "features/production/drop_request.h"
#include "features/production/processors/production_actions.h"
#include "features/production/producing_helper.h"
#include "features/production/views/resource_source_view_visual.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/visual_of.h"

namespace game {

using namespace engine;

Task<> HarvestedSourceProcessor::ProcessFinish(EntityPtr entity) {
    // Read before the finish command can change the level, so that the animation and the OnGone
    // call below both refer to the level being collected.
    bool isLastLevel = entity->Get<IProducingComponent>().IsOnLastLevel();
    auto createMethod =
        isLastLevel ? CreateEntitiesBehaviour::EjectFromSourceWithCustomLast : CreateEntitiesBehaviour::EjectFromSource;
    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    DropRequest drop = co_await _helper.TryToDropRewards(rewards, entity, createMethod, kFinishResourceSourceAction);
    // After a partial drop the helper has shortened the entity's own list through rewards, so the
    // next tap hands out the rest.
    if (drop.DropFinished()) {
        if (auto* visual = VisualOf<ResourceSourceViewVisual>(*entity); visual && drop.HasDrop()) visual->PlaySpawn();
        co_return;
    }

    // Made before GoToNextLevel, which empties the list.
    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kFinishResourceSourceAction},
                                 .AnimationBehaviour = createMethod};
    _events.Trigger<BeforeProductionFinished>(entity);
    Report(*entity);
    FinishProductionCommand finish{entity, LastView()};
    co_await _commands.ExecuteWithoutSave(std::move(finish));
    if (isLastLevel) co_await OnGone(entity);
    _events.Trigger<AfterProductionFinishedEvent>(entity);
    co_await _helper.CreateRewards(std::move(create));
}

}  // namespace game
