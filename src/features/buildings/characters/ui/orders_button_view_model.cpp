/*
 * Keeps the orders button in step with the neighbours' orders and the production boost. Events and
 * wallet changes lead to a full recount over all characters, which sets the three order flags. The
 * boost takes another path: ActivateBoosterVisual turns it on with an animation, and OnUpdate then
 * follows its state and remaining time.
 */
#include "features/buildings/characters/ui/orders_button_view_model.h"

#include "engine/animation/animator.h"
#include "engine/graphics/sorting_layer.h"
#include "engine/scene/define_component.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/buildings/characters/control/character_orders_amount_control_service.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/characters/ui/character_windows.h"
#include "features/buildings/products/product_service.h"
#include "framework/effects/tween_utils.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::OrdersButtonViewModel)

namespace game {

using namespace engine;

// The fold over the comma operator makes one subscription per listed event type. The event's
// content is ignored, as each recount starts from the game state.
template <class... Events>
void OrdersButtonViewModel::UpdateAfter() {
    (_events->Get<Events>().Subscribe([this] { UpdateOrdersButton(); }).AddTo(_subscriptions), ...);
}

void OrdersButtonViewModel::OnStarted() {
    UpdateAfter<PlayerLevelChangedEvent, CharacterProductSelectedEvent, CharacterProductionStartedEvent,
                CharacterProductionCompleteEvent, CharacterProductionFinishedEvent, CharacterExploredEvent,
                LevelLoadedEvent>();
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        // Other currencies, which no order consumes, would only cause needless recounts.
        if (_products->IsIngredient(id)) UpdateOrdersButton();
    });
    // If the boost was bought on another map, nothing flies to this button. So it must be shown here.
    _events->Get<LevelLoadedEvent>().Subscribe([this] { ActivateBoosterVisual(); }).AddTo(_subscriptions);
    // The subscriptions report later changes only, so the present state has to be read once here.
    UpdateOrdersButton();
    ActivateBoosterVisual();
}

void OrdersButtonViewModel::OrdersButtonClick() { _windows->OpenOrders(nullptr); }

void OrdersButtonViewModel::UpdateOrdersButton() {
    bool isReady = false, isStartable = false, isInProcess = false;
    for (const EntityPtr& character : CharactersOf(*_state)) {
        const OrderPhase phase = PhaseOf(*character);
        const ProductConfig* order = OrderOf(*character, *_configs);
        isReady |= phase == OrderPhase::Ready;
        isInProcess |= phase == OrderPhase::InProgress;
        // The order is tested for null before it is dereferenced, and the wallet is asked last,
        // only for a character who could otherwise start.
        isStartable |= phase == OrderPhase::PreOrder && order && _amountControl->CanMakeOrder(*character) &&
                       HoldsIngredients(*_wallet, *order);
    }
    // At most one flag ends up true, by the priority ready, startable, in progress. With one
    // neighbour ready and two at work, only CanFinishOrder is set; with none ready and one
    // startable, only CanStartOrder.
    CanFinishOrder = isReady;
    CanStartOrder = !isReady && isStartable;
    OrdersInProcess = !isReady && !isStartable && isInProcess;
}

void OrdersButtonViewModel::ActivateBoosterVisual() {
    // Once the boost is shown, further calls do nothing, so the trigger isn't set again until
    // OnUpdate has seen the boost end.
    if (ProductionBoosted || !_orders->IsBoostedProduction()) return;
    ProductionBoosted = true;
    _switchOff = SetTrigger(*animator, triggerName, 1, _switchOff);
}

void OrdersButtonViewModel::OnUpdate() {
    // With manualBoostStateChange set, polling can't turn the boost on, only keep it current or
    // turn it off. Without it, polling does both.
    if (!ProductionBoosted && manualBoostStateChange) return;
    ProductionBoosted = _orders->IsBoostedProduction();
    if (ProductionBoosted) BoostTimeLeft = _orders->BoostProductionTimeLeft();
}

}  // namespace game
