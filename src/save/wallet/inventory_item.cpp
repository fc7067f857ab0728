#include "save/wallet/inventory_item.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"

// The full names stand in the saves.
DEFINE_NAMED_RECORD(game::BaseInventoryItem, "Kestle.Core.Framework.Inventory.BaseInventoryItem")
DEFINE_NAMED_RECORD(game::InventoryItem, "Kestle.Core.Framework.Inventory.InventoryItem")
DEFINE_NAMED_RECORD(game::WalletCurrencyData, "Kestle.Core.Model.WalletCurrencyData")

namespace game {

const std::string& InventoryItem::Property(std::string_view name) const {
    if (const std::string* text = Properties.Find(name)) return *text;
    throw std::out_of_range(engine::Format("key {0} not found in {1}", name, Id));
}

}  // namespace game
