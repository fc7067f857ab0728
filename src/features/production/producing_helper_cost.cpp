/*
 * Checks and takes the price of a start. The silent check and the one that informs the player both
 * rest on FindLacking, so they can't disagree. Energy has its own service; other resources are
 * counted as the wallet and the board together, and are taken from the board first. SpendResources
 * doesn't check again, so its caller must have done so.
 */
#include <algorithm>

#include "board/entities/destroy_commands.h"
#include "board/entities/entity_lists.h"
#include "economy/currencies/currency_service.h"
#include "economy/energy/i_energy_service.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_provider.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/entity_type.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "ui/hud/i_ui_animations_manager.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

bool ProducingHelper::HasEnoughResources(const GameEntity& entity) {
    const RewardEntry* lacking = FindLacking(entity);
    if (!lacking) return true;

    // Copied because lacking points into the entity's cost list, and the listeners of the event
    // run before the id is used again.
    std::string id = lacking->ResourceID;
    _events.Trigger<NotEnoughResourcesEvent>(id);
    // Currencies have shops of their own.
    if (_currencies.IsCurrency(id) || !_search->SearchEntity(id)) _toasts->ShowNotEnoughResourcesBubble(id, true);
    return false;
}

const RewardEntry* ProducingHelper::FindLacking(const GameEntity& entity) const {
    const RewardEntries& costs = entity.Get<IHasResourcesCost>().RequiredResources;
    auto lacking = std::ranges::find_if(costs, [this](const RewardEntry& cost) { return !CanPay(cost); });
    // Null means that everything can be paid, which includes an empty list. The pointer is valid
    // as long as the entity's list isn't changed.
    return lacking == costs.end() ? nullptr : &*lacking;
}

bool ProducingHelper::CanPay(const RewardEntry& cost) const {
    if (cost.ResourceID == Constants::kEnergyId) return _energy.Has(cost.Amount);
    // With 2 in the wallet and 3 on the board, a cost of 5 can be paid and a cost of 6 can't.
    return _wallet.GetCurrencyAmount(cost.ResourceID) + CountOnBoard(_state, cost.ResourceID) >= cost.Amount;
}

Entities ProducingHelper::FindOnBoard(std::string_view id) const {
    // A list of its own, so that removing entities from the state doesn't shift the items the
    // caller is going through.
    Entities found;
    std::ranges::copy_if(_state.Entities, std::back_inserter(found),
                         [id](const EntityPtr& entity) { return entity->Id() == id; });
    return found;
}

void ProducingHelper::SpendResources(const EntityPtr& entity) {
    // A copy, because the amounts may be altered for the report while the entity keeps its real
    // price.
    RewardEntries spent = entity->Get<IHasResourcesCost>().RequiredResources;
    for (RewardEntry& cost : spent) {
        if (cost.ResourceID == Constants::kEnergyId) {
            if (cost.Amount > 0) _energy.Remove(cost.Amount);
            // While energy is free, the report shows an amount of 0.
            if (_energy.IsFreeEnergy()) cost.Amount = 0;
            continue;
        }
        Entities items = FindOnBoard(cost.ResourceID);
        // For a cost of 5 with 3 items on the board, 3 come from the board and 2 from the wallet.
        // With 8 items, 5 come from the board and none from the wallet.
        int fromBoard = std::min(static_cast<int>(items.size()), cost.Amount);
        RemoveEntitiesFromMap(entity, fromBoard, items);
        RemoveEntitiesFromInventory(entity, cost.Amount - fromBoard, cost.ResourceID);
    }
    _analytics.SendCurrency(spent,
                            {.IsAdded = false, .ItemId = entity->Id(), .Action = "start_producing", .Source = "level"});
}

void ProducingHelper::RemoveEntitiesFromMap(const EntityPtr& entity, int count, const Entities& items) {
    for (int i = 0; i < count; ++i) {
        // Not awaited: the loop goes on to the next item whether or not this removal has
        // completed.
        _commands.Execute(RemoveEntityCommand{items[i]}).Forget();
        if (IsTotemType(entity->Type)) _flights->SendEntitiesToTotemFromMap(entity, items[i]);
    }
}

void ProducingHelper::RemoveEntitiesFromInventory(const EntityPtr& entity, int count, const std::string& resource) {
    // The count is 0 when the board has covered the whole cost.
    if (count < 1) return;
    _wallet.RemoveCurrency(resource, count);
    if (IsTotemType(entity->Type)) _flights->SendEntitiesToTotemFromInventory(entity, resource, count);
}

}  // namespace game
