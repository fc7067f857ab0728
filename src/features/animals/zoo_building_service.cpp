/*
 * Starts and finishes the building of a zoo shop. StartBuilding takes the price and sets the timer
 * running; FinishBuilding turns a site whose timer has finished into a building. Both check the
 * state first, then run commands, refresh the visual and raise an event.
 */
#include "features/animals/zoo_building_service.h"

#include "board/entities/timer_commands.h"
#include "economy/commands/currency_commands.h"
#include "features/animals/zoo_queries.h"
#include "features/buildings/houses/commands/finish_building_build_command.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/entity_type.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/requests/view_calls.h"

namespace game {

using namespace engine;

namespace {

bool IsSite(const GameEntity& entity) {
    // The type is tested first, so the component is asked for on zoo buildings alone.
    return entity.Type == EntityType::ZooBuilding && !entity.Get<BuildingComponent>().IsBuilt;
}

}  // namespace

void ZooBuildingService::StartBuilding(const EntityPtr& building) {
    if (!IsSite(*building)) return;
    auto& timer = building->Get<IUpdatableEntity>();
    const auto& config = building->ConfigAs<ZooBuildingConfig>();
    // A finished timer also blocks the start: that site is already paid for and waits for
    // FinishBuilding.
    if (timer.IsActive || timer.IsFinished || FirstLack(_wallet, config.BuildResourceIDs, config.BuildResourceValues))
        return;

    RemoveCurrencyCommand pay(config.BuildResourceIDs, config.BuildResourceValues,
                              {false, config.Id, "zoo_build_start", "level"});
    _commands.ExecuteWithoutSave(std::move(pay)).Forget();
    // The time is set before the assign command runs, so the command meets a timer that already
    // has its length.
    timer.SetTime(static_cast<float>(config.BuildTime));
    _commands.Execute(AssignUpdatableCommand{building}).Forget();
    _events.Trigger<ZooBuildingStartedBuildingEvent>(building);
    RefreshVisual(*building);
}

// The pointer is taken by value, because the coroutine still needs the entity after it has waited
// for the command.
Task<> ZooBuildingService::FinishBuilding(EntityPtr building) {
    if (!IsSite(*building) || !building->Get<IUpdatableEntity>().IsFinished) co_return;
    FinishBuildingBuildCommand finish{building};
    co_await _commands.Execute(std::move(finish));
    RefreshVisual(*building);
    _events.Trigger<ZooBuildingFinishedBuildingEvent>(building);
}

}  // namespace game
