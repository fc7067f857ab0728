#include "features/animals/aviaries/aviary_processor.h"

#include <stdexcept>

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "board/entities/timer_commands.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "economy/commands/currency_commands.h"
#include "engine/strings/format.h"
#include "features/production/drop_request.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/zoo_configs.h"
#include "save/constants.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/requests/view_calls.h"
#include "ui/hud/i_hud_counters.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

using namespace engine;

namespace {

constexpr char kCollectAviaryAction[] = "collect_aviary_resources";

}  // namespace

Task<> AviaryProcessor::ProcessStart(EntityPtr entity) {
    throw std::logic_error(Format("{0} has no production to start: it starts when it is collected.", *entity));
    co_return;
}

Task<> AviaryProcessor::ProcessFinish(EntityPtr entity) {
    const auto& aviary = entity->Get<AviaryComponent>();
    if (!entity->Get<IUpdatableEntity>().IsFinished || aviary.IsUpgrading) co_return;
    const AviaryLevelConfig& level = *aviary.LevelConfigs.at(aviary.GetRewardIndex());

    RewardEntries& rewards = entity->Get<IHasRewards>().Rewards;
    DropRequest drop = co_await _helper.TryToDropRewards(rewards, entity, CreateEntitiesBehaviour::EjectFromSource, "");
    if (drop.HasDrop()) PlayViewAnimation(*entity, "EjectEntities");
    if (drop.DropFinished()) co_return;

    CreateEntitiesCommand create{.Rewards = rewards,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kCollectAviaryAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
    co_await _commands.ExecuteWithoutSave(std::move(create));

    _counters->HoldCurrency(Constants::kZooCurrency);
    try {
        AddCurrencyCommand pay{
            level.Income + level.IncomePerEntity * aviary.EntityCount,
            Constants::kZooCurrency,
            {.IsAdded = true, .ItemId = entity->Id(), .Action = kCollectAviaryAction, .Source = "level"}};
        co_await _commands.ExecuteWithoutSave(std::move(pay));
        // The next round starts before the coins fly, or a second tap would collect the same round again.
        co_await StartNextRound(entity, level.ProductionTime);
    } catch (...) {
        _counters->ReleaseCurrency(Constants::kZooCurrency);
        throw;
    }
    _flights->SendCurrencyToUI(entity, Constants::kZooCurrency).Forget();
}

Task<> AviaryProcessor::StartNextRound(EntityPtr entity, int seconds) {
    // A partial drop has taken some rewards out of the list, and a loaded aviary has none. UpdateComponents fills the
    // list only when it is empty.
    entity->Get<IHasRewards>().Rewards.clear();
    _entities.UpdateComponents(*entity);
    CalculateEntityRewardsCommand draw{entity, true};
    co_await _commands.ExecuteWithoutSave(std::move(draw));

    auto& timer = entity->Get<IUpdatableEntity>();
    timer.IsFinished = false;
    timer.SetTime(static_cast<float>(seconds));
    auto& aviary = entity->Get<AviaryComponent>();
    --aviary.AvailableUsesCount;
    if (aviary.IsBroken()) _events.Trigger<AviaryBrokenEvent>(entity);
    _events.Trigger<AviaryStartProducingEvent>(entity);
    AssignUpdatableCommand run{entity};
    co_await _commands.Execute(std::move(run));
}

}  // namespace game
