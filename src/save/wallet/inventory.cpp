#include "save/wallet/inventory.h"

#include "engine/json/record_json.h"
#include "engine/records/define.h"

using namespace engine;

namespace game {

void Inventory::Add(std::shared_ptr<BaseInventoryItem> item) {
    if (_isLocked) throw InventoryLockedError();
    if (!item) throw std::invalid_argument("the inventory was given no item to add");
    _items[item->Id] = item;
}

void Inventory::Remove(std::string_view id) {
    if (_isLocked) throw InventoryLockedError();
    _items.Remove(id);
}

std::string Inventory::GetData() { return ToJson(_items, {.Types = TypeNames::Everywhere}); }

void Inventory::SetData(std::string_view jsonData) {
    static const auto types = RecordTable::Of<InventoryItem, WalletCurrencyData>();
    auto items = FromJson<std::optional<ItemMap>>(jsonData, &types);
    if (!items) throw DataError("", "expected the inventory's items, not null");
    _items = std::move(*items);
}

}  // namespace game
