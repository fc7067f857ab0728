#pragma once

#include <string>

#include "save/wallet/inventory_item.h"

namespace game {

// The base of a class that gives one item of the inventory its behaviour.
class ItemWrapper {
public:
    virtual ~ItemWrapper() = default;

    const std::string& Id() const { return Item.Id; }

    InventoryItem& Item;

protected:
    explicit ItemWrapper(InventoryItem& item) : Item(item) {}
};

}  // namespace game
