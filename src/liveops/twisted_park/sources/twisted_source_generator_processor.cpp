#include "liveops/twisted_park/sources/twisted_source_generator_processor.h"

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "features/production/commands/finish_generator_command.h"
#include "features/production/drop_request.h"
#include "features/production/processors/production_actions.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/requests/view_calls.h"

namespace game {

using namespace engine;

namespace {

bool IsRestDue(const GameEntity& source) {
    const auto& timer = source.Get<IUpdatableEntity>();
    return source.Get<TwistedGeneratorComponent>().IsOnTimeout && !timer.IsActive && !timer.IsFinished;
}

}  // namespace

bool TwistedSourceGeneratorProcessor::NeedsWorker(const GameEntity& entity) const { return !IsRestDue(entity); }

Task<> TwistedSourceGeneratorProcessor::ProcessFinish(EntityPtr entity) {
    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    DropRequest drop = co_await _helper.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSource,
                                                         kFinishSourceGeneratorAction);
    if (drop.HasDrop()) PlayViewAnimation(*entity, "EjectEntities");
    if (drop.DropFinished()) co_return;

    // Made before the next level empties the list of rewards.
    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kFinishSourceGeneratorAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
    _events.Trigger<SourceGeneratorFinished>(entity);
    _helper.SendGeneratorAnalytics(*entity, "drop");
    FinishGeneratorCommand finish{entity};
    co_await _commands.ExecuteWithoutSave(std::move(finish));
    co_await _helper.CreateRewards(std::move(create));
    if (IsRestDue(*entity)) co_await ProcessStart(entity);
}

}  // namespace game
