#include "features/buildings/characters/character_processor.h"

#include <stdexcept>

#include "board/entities/create_entities_behaviour.h"
#include "board/entities/create_entities_command.h"
#include "board/entities/timer_commands.h"
#include "economy/commands/currency_commands.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/buildings/characters/commands/assign_product_to_character_command.h"
#include "features/buildings/characters/commands/reset_character_production_command.h"
#include "features/buildings/characters/order_phase.h"
#include "features/production/drop_request.h"
#include "features/production/producing_helper.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/rewards/reward_entry.h"
#include "map/i_entity_map.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/entities/entity_dirty_collection.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {

using namespace engine;

namespace {

constexpr char kOrderAction[] = "start_character_producing";

}  // namespace

Task<> CharacterProcessor::ProcessStart(EntityPtr entity) {
    if (_productID.empty()) {
        LogError("Product is not set!");
        co_return;
    }
    if (OrderPhase phase = PhaseOf(*entity); phase != OrderPhase::PreOrder && phase != OrderPhase::WithoutOrder)
        co_return;
    const ProductConfig& order = RequireOrder(_productID);
    if (!CanPay(order)) co_return;

    RemoveCurrencyCommand pay(
        order.ResourceIDs, order.ResourceValues,
        {.IsAdded = false, .ItemId = entity->Id(), .Action = kOrderAction, .Source = "character_orders_popup"});
    co_await _commands.ExecuteWithoutSave(std::move(pay));
    AssignProductToCharacterCommand windUp{entity, order.Id, _products.ProductCount()};
    co_await _commands.ExecuteWithoutSave(std::move(windUp));
    AssignUpdatableCommand run{entity};
    co_await _commands.Execute(std::move(run));
    _events.Trigger<CharacterProductionStartedEvent>(entity);
}

Task<> CharacterProcessor::ProcessFinish(EntityPtr entity) {
    auto& character = entity->Get<CharacterComponent>();
    if (character.Product.empty()) co_return;  // this was a second tap
    if (_map.GetEmptyCellCount() < character.ProductCount) {
        _helper.TellOfFullBoard();
        co_return;
    }

    RewardEntries parcels(1, RewardEntry(RequireOrder(character.Product).ProductID, character.ProductCount));
    DropRequest drop =
        co_await _helper.TryToDropRewards(parcels, entity, CreateEntitiesBehaviour::EjectFromSource, kOrderAction);
    for (const RewardEntry& dropped : drop.PartialRewards) {
        character.ProductCount -= dropped.Amount;
        _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
    if (drop.DropFinished()) co_return;

    ++_player.Data->CharacterOrdersCompletedCount;
    CreateEntitiesCommand create{.Rewards = parcels,
                                 .ReservePlacements = std::move(drop.Reservation),
                                 .Position = entity->Position(),
                                 .RewardSourceData = {.Action = kOrderAction},
                                 .AnimationBehaviour = CreateEntitiesBehaviour::EjectFromSource};
    co_await _commands.ExecuteWithoutSave(std::move(create));
    EntityPtr parcel = _state.Entities.back();
    ResetCharacterProductionCommand close{entity};
    co_await _commands.ExecuteWithoutSave(std::move(close));
    AssignUpdatableCommand rest{entity};
    co_await _commands.Execute(std::move(rest));
    _state.ViewsToUpdate.push_back({parcel, MoveCameraUpdateMethod{}});
}

const ProductConfig& CharacterProcessor::RequireOrder(const std::string& id) const {
    if (const auto* order = _configs.Get<ProductConfig>(id)) return *order;
    throw std::invalid_argument(Format("\"{0}\" is no ProductConfig.", id));
}

bool CharacterProcessor::CanPay(const ProductConfig& order) const {
    for (size_t i = 0; i < order.ResourceIDs.size(); ++i) {
        if (_wallet.HasEnough(order.ResourceIDs[i], order.ResourceValues.at(i))) continue;
        _toasts->ShowNotEnoughResourcesBubble(order.ResourceIDs[i], true);
        return false;
    }
    return true;
}

}  // namespace game
