#include <string>
#include <vector>

#include "board/entities/instant_complete_command.h"
#include "controllers/i_entity_controller.h"
#include "economy/currencies/currency_service.h"
#include "engine/binding/item_list.h"
#include "engine/scene/object.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/characters/ui/orders/buy_ingredients_popup_view_model.h"
#include "features/buildings/characters/ui/orders/character_orders_popup_view_model.h"
#include "features/buildings/characters/ui/orders/character_orders_services.h"
#include "features/buildings/characters/ui/orders/order_items.h"
#include "features/harbor/ui/inventory/inventory_view_model.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/character_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "ui/flights/flight_point.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

OrderItemViewModel* CharacterOrdersPopupViewModel::SelectedIn(OrderPhase phase) const {
    return !IsClosing && _selected && PhaseOf(*_selected->Entity) == phase ? _selected.Get() : nullptr;
}

Task<> CharacterOrdersPopupViewModel::CreateButtonClick() {
    Ref<OrderItemViewModel> order = SelectedIn(OrderPhase::PreOrder);
    if (!order) co_return;
    const std::string productId = order->Product->Id;

    if (!HoldsIngredients(_services->Wallet, *order->Product)) {
        auto shop = co_await _services->Windows.ShowInstanceAsync<BuyIngredientsPopupViewModel>();
        // The order's item is destroyed when this window closes, so checking the item is enough.
        shop->InitWithProduct(productId, [this, order] {
            if (!order) return;
            SelectOrderItem(order.Get());
            CreateButtonClick().Forget();
        });
        co_return;
    }
    if (!IsCanStartOrder(*order)) co_return;

    SendIngredients();
    co_await _services->EntityController.StartCharacterProducing(order->Entity->X(), order->Entity->Y(), productId);
    if (!order) co_return;
    SelectOrderItem(order.Get());
    _inventory->UpdateResourcesCount();
}

void CharacterOrdersPopupViewModel::SendIngredients() {
    std::vector<FlightPoint> sources;
    std::vector<std::string> ids;
    for (const auto& ingredient : Ingredients) {
        Object* row = _ingredientRows->RowOf(*ingredient);
        if (!row) continue;
        sources.emplace_back(*row);
        ids.push_back(ingredient->ResourceId);
    }
    for (auto& flight : _services->Flights.SendIngredients(sources, ids, *_flightTarget, IngredientsReachParticles)) {
        _flights.push_back(std::move(flight));
    }
}

Task<> CharacterOrdersPopupViewModel::CompleteButtonClick() {
    const OrderItemViewModel* order = SelectedIn(OrderPhase::InProgress);
    if (!order) co_return;
    auto& timer = order->Entity->Get<IUpdatableEntity>();
    const CurrencyService& currencies = _services->Currencies;

    InstantCompleteCommand complete{&timer,
                                    {.IsAdded = false,
                                     .ItemId = order->Product->Id,
                                     .Action = "instant_complete",
                                     .Source = "character_orders_popup"}};
    if (timer.TimeLeft > currencies.ProcessCompleteFreeSeconds()) {
        const int price = currencies.GetProcessCompletePrice(timer.TimeLeft, true);
        if (!_services->Wallet.HasEnough(currencies.ProcessCompleteCurrency, price)) {
            _services->Toasts.ShowNotEnoughResourcesBubble(currencies.ProcessCompleteCurrency, true);
            co_return;
        }
        complete.CurrencyId = {currencies.ProcessCompleteCurrency};
        complete.CurrencyAmount = {price};
    }
    co_await _services->Commands.Execute(std::move(complete));
}

Task<> CharacterOrdersPopupViewModel::CollectButtonClick() {
    const OrderItemViewModel* order = SelectedIn(OrderPhase::Ready);
    if (!order) co_return;
    EntityPtr character = order->Entity;
    Close();
    co_await _services->EntityController.FinishCharacterProducing(character->X(), character->Y());
}

void CharacterOrdersPopupViewModel::OpenDecorationWindow() {
    if (IsClosing || !_selected) return;
    _wardrobeToOpen = _selected->Entity->Id();
    Close();
}

}  // namespace game
