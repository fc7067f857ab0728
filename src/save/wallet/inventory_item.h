#pragma once

#include <string>
#include <string_view>
#include <utility>

#include "engine/collections/ordered_map.h"
#include "engine/math/big_integer.h"
#include "engine/records/describe.h"

namespace game {

// Anything that the inventory holds.
class IInventoryItem {
public:
    virtual ~IInventoryItem() = default;
    // The name of the item's class.
    virtual std::string_view TypeId() const = 0;

    std::string Id;
};

// The base of the items that are saved.
class BaseInventoryItem : public IInventoryItem {
    RECORD(BaseInventoryItem, Id)
};

// An item with texts by name; item_property.h reads them as numbers.
class InventoryItem : public BaseInventoryItem {
public:
    explicit InventoryItem(std::string id = {}) { Id = std::move(id); }

    std::string_view TypeId() const override { return "InventoryItem"; }
    bool HasProperty(std::string_view name) const { return Properties.Contains(name); }
    // Throws std::out_of_range for a name that the item lacks.
    const std::string& Property(std::string_view name) const;
    void SetProperty(std::string_view name, std::string text) { Properties[name] = std::move(text); }

    engine::OrderedMap<std::string, std::string> Properties;

    RECORD_FROM(BaseInventoryItem, InventoryItem, Properties)
};

// A currency of the InventoryWallet.
class WalletCurrencyData : public BaseInventoryItem {
public:
    std::string_view TypeId() const override { return "WalletCurrencyData"; }

    engine::BigInteger Amount;

    RECORD_FROM(BaseInventoryItem, WalletCurrencyData, Amount)
};

}  // namespace game
