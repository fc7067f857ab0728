/*
 * Starts the activation of the entity on a cell, either with a worker or for a price. Both ways
 * restart the entity's timer, set it running and then raise EntityActivationStartedEvent. If the
 * price is in energy and the player has too little, the energy window opens instead.
 */
#include "controllers/entity/activation_actions.h"

#include "board/entities/timer_commands.h"
#include "controllers/i_ui_controller.h"
#include "economy/commands/currency_commands.h"
#include "economy/energy/i_energy_service.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

Task<> ActivationActions::ActivateEntity(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    if (!entity || entity->IsActive || entity->Get<IUpdatableEntity>().IsActive) co_return;

    const auto* stub = dynamic_cast<const StubConfig*>(entity->Config);
    // An entity whose config is not a StubConfig has no price to read, so it takes the worker path
    // too.
    if (!stub || stub->ActivationResource == Constants::kWorkersID) {
        co_await ActivateWithWorker(entity);
    } else if (int cost = PriceOf(*stub); cost == 0 || _wallet.HasEnough(stub->ActivationResource, cost)) {
        co_await ActivateForPrice(entity, stub->ActivationResource, cost);
    } else if (stub->ActivationResource == _energy.EnergyId()) {
        // Only a lack of energy opens a window. If another resource is short, the call ends with
        // no effect.
        co_await _ui.OpenEnergyWindow();
    }
}

int ActivationActions::PriceOf(const StubConfig& stub) const {
    // Free energy lifts only prices in energy: a stub for 5 energy then costs 0, while one for 5
    // of another resource still costs 5.
    bool isFree = _energy.IsFreeEnergy() && stub.ActivationResource == _energy.EnergyId();
    return isFree ? 0 : stub.ActivationResourceCost;
}

Task<> ActivationActions::ActivateForPrice(EntityPtr entity, std::string resource, int cost) {
    // Payment comes first, so if it throws, the timer is left as it was. A price of 0 sends no
    // payment command.
    if (cost > 0) {
        RemoveCurrencyCommand pay(resource, cost, {.IsAdded = false});
        co_await _commands.Execute(std::move(pay));
    }
    RestartTimerCommand windUp{entity};
    co_await _commands.Execute(std::move(windUp));
    AssignUpdatableCommand run{entity};
    co_await _commands.Execute(std::move(run));
    _events.Trigger<EntityActivationStartedEvent>(entity);
}

Task<> ActivationActions::ActivateWithWorker(EntityPtr entity) {
    // Asked before the timer is touched, so a refusal changes nothing.
    if (!_workers.CanAssignWorker(entity)) co_return;
    RestartTimerCommand windUp{entity};
    co_await _commands.ExecuteWithoutSave(std::move(windUp));
    co_await _workers.AssignWorker(entity);
    _events.Trigger<EntityActivationStartedEvent>(entity);
}

}  // namespace game
