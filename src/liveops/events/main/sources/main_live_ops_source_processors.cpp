#include "liveops/events/main/sources/main_live_ops_source_processors.h"

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "board/entities/destroy_commands.h"
#include "board/entities/timer_commands.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "features/production/commands/finish_generator_command.h"
#include "features/production/commands/finish_production_command.h"
#include "features/production/commands/set_production_cooldown_command.h"
#include "features/production/commands/start_production_command.h"
#include "features/production/drop_request.h"
#include "features/production/processors/production_actions.h"
#include "features/production/producing_helper.h"
#include "features/production/views/resource_source_view_visual.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/i_event_provider.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/visual_of.h"
#include "simulation/workers/worker.h"

namespace game {

using namespace engine;

namespace {

constexpr auto kEject = CreateEntitiesBehaviour::EjectFromSource;

// Made before the next level empties the list of rewards.
CreateEntitiesCommand SpawnOf(const GameEntity& source, DropRequest& drop, const char* action) {
    return {.Rewards = source.Get<IHasRewards>().Rewards,
            .ReservePlacements = std::move(drop.Reservation),
            .Position = source.Position(),
            .RewardSourceData = {.Action = action},
            .AnimationBehaviour = kEject};
}

// False when a quick second tap comes after the source was collected.
bool IsStarted(const GameEntity& source) {
    ProducingState state = source.Get<IProducingComponent>().State;
    return state == ProducingState::InProgress || state == ProducingState::Ready;
}

}  // namespace

bool MainLiveOpsSourceProcessor::CanStart(const GameEntity& entity) const { return _helper.CanPayFor(entity); }

Task<> MainLiveOpsSourceProcessor::ProcessStart(EntityPtr entity) {
    if (IsStarted(*entity) || !_helper.HasEnoughResources(*entity)) co_return;
    RestartTimerCommand windUp{entity};
    co_await _commands.ExecuteWithoutSave(std::move(windUp));
    co_await DrawRewards(entity);
    StartProductionCommand start{entity};
    co_await _commands.Execute(std::move(start));
    AssignUpdatableCommand run{entity};
    co_await _commands.Execute(std::move(run));
    _events.Trigger<SourceUsedEvent>(entity);
    _helper.SpendResources(entity);
}

Task<> MainLiveOpsSourceProcessor::DrawRewards(EntityPtr entity) {
    CalculateEntityRewardsCommand draw{entity};
    co_await _commands.ExecuteWithoutSave(std::move(draw));
}

void MainLiveOpsSourceProcessor::StopTimer(GameEntity& entity) {
    std::erase_if(_state.Updatables(), [&entity](const auto& entry) { return entry->AssignedEntity.get() == &entity; });
    entity.Get<IUpdatableEntity>().IsActive = false;
}

Task<> MainLiveOpsResourceSourceProcessor::ProcessFinish(EntityPtr entity) {
    if (!IsStarted(*entity)) co_return;
    DropRequest drop = co_await _helper.TryToDropRewards(entity->Get<IHasRewards>().Rewards, entity, kEject,
                                                         kFinishResourceSourceAction);
    if (drop.DropFinished()) co_return;

    CreateEntitiesCommand spawn = SpawnOf(*entity, drop, kFinishResourceSourceAction);
    StopTimer(*entity);
    _events.Trigger<BeforeProductionFinished>(entity);
    _helper.SendEventSourceAnalytics(*entity, "drop");
    FinishProductionCommand finish{entity, kSourceFade};
    co_await _commands.ExecuteWithoutSave(std::move(finish));
    _events.Trigger<AfterProductionFinishedEvent>(entity);
    co_await _helper.CreateRewards(std::move(spawn));
}

Task<> MainLiveOpsSourceGeneratorProcessor::ProcessFinish(EntityPtr entity) {
    if (!IsStarted(*entity)) co_return;
    DropRequest drop = co_await _helper.TryToDropRewards(entity->Get<IHasRewards>().Rewards, entity, kEject,
                                                         kFinishSourceGeneratorAction);
    if (drop.HasDrop() && entity->View) entity->View->Effects->PlayAnimation("EjectEntities");
    if (drop.DropFinished()) co_return;

    CreateEntitiesCommand spawn = SpawnOf(*entity, drop, kFinishSourceGeneratorAction);
    StopTimer(*entity);
    _events.Trigger<SourceGeneratorFinished>(entity);
    _helper.SendEventSourceAnalytics(*entity, "recharge");
    FinishGeneratorCommand finish{entity};
    co_await _commands.ExecuteWithoutSave(std::move(finish));
    co_await _helper.CreateRewards(std::move(spawn));
}

Task<> MainLiveOpsCollectionSourceProcessor::ProcessFinish(EntityPtr entity) {
    co_await DrawRewards(entity);
    DropRequest drop = co_await _helper.TryToDropRewards(entity->Get<IHasRewards>().Rewards, entity, kEject,
                                                         kFinishResourceSourceAction);
    if (drop.DropFinished()) {
        if (auto* visual = VisualOf<ResourceSourceViewVisual>(*entity); visual && drop.HasDrop()) visual->PlaySpawn();
        co_return;
    }

    CreateEntitiesCommand spawn = SpawnOf(*entity, drop, kFinishResourceSourceAction);
    _events.Trigger<BeforeProductionFinished>(entity);
    _helper.SendEventSourceAnalytics(*entity, "drop");
    if (entity->Get<IProducingComponent>().IsOnLastLevel()) {
        DestroyEntityCommand destroy{entity, kFinishResourceSourceAction};
        co_await _commands.ExecuteWithoutSave(std::move(destroy));
    } else {
        co_await StartCooldown(entity);
    }
    co_await _helper.CreateRewards(std::move(spawn));
    _events.Trigger<SourceUsedEvent>(entity);
}

Task<> MainLiveOpsCollectionSourceProcessor::StartCooldown(EntityPtr entity) {
    SetProductionCooldownCommand rest{entity};
    co_await _commands.ExecuteWithoutSave(std::move(rest));
    _events.Trigger<AfterProductionFinishedEvent>(entity);
    RestartTimerCommand windUp{entity};
    co_await _commands.ExecuteWithoutSave(std::move(windUp));
    co_await DrawRewards(entity);
    AssignUpdatableCommand run{entity};
    co_await _commands.Execute(std::move(run));
    StartProductionCommand start{entity};
    co_await _commands.Execute(std::move(start));
}

}  // namespace game
