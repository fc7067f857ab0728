/*
 * Offers more inventory slots and buys them on a tap, telling the opener when that worked.
 */
#include "features/animals/ui/inventory/zoo_inventory_add_slots_popup_view_model.h"

#include <functional>

#include "engine/scene/define_component.h"
#include "features/animals/inventory/zoo_inventory_service.h"

DEFINE_COMPONENT(game::ZooInventoryAddSlotsPopupViewModel)

namespace game {

using namespace engine;

void ZooInventoryAddSlotsPopupViewModel::Init(std::function<void()> onBought) {
    _onBought = std::move(onBought);
    // A capacity of 12 with 9 stored animals gives 3.
    FreeSlots = _inventory->GetCapacity() - static_cast<int>(_inventory->GetItems().size());
    SlotsAmount = _inventory->SlotsToBuyAmount();
    CurrencyValue = _inventory->SlotsBuyPrice();
}

Task<> ZooInventoryAddSlotsPopupViewModel::AddButtonClick() {
    // Keeps a further tap on a closing window from buying again.
    if (IsClosing) co_return;
    const bool isBought = co_await _inventory->AddSlots();
    // The opener is told before the window closes, and not at all when nothing was bought.
    if (isBought) _onBought();
    Close();
}

}  // namespace game
