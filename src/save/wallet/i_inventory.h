#pragma once

#include <memory>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "save/wallet/inventory_item.h"

namespace game {

class InventoryLockedError : public std::logic_error {
public:
    InventoryLockedError() : std::logic_error("Inventory locked") {}
};

// Saved items by id. Only a running command may add or remove one.
class IInventory {
public:
    virtual ~IInventory() = default;

    // Replaces an item of the same id.
    virtual void Add(std::shared_ptr<BaseInventoryItem> item) = 0;
    virtual void Remove(std::string_view id) = 0;
    bool Contains(std::string_view id) const { return Items().Contains(id); }

    // Null when there is no such item, or it isn't a T.
    template <class T = InventoryItem>
    std::shared_ptr<T> Get(std::string_view id) const {
        const auto* item = Items().Find(id);
        return item ? std::dynamic_pointer_cast<T>(*item) : nullptr;
    }
    // All items that are a T, in the order in which they were added.
    template <class T = InventoryItem>
    std::vector<std::shared_ptr<T>> GetAll() const {
        std::vector<std::shared_ptr<T>> found;
        for (const auto& [id, item] : Items()) {
            if (auto typed = std::dynamic_pointer_cast<T>(item)) found.push_back(std::move(typed));
        }
        return found;
    }

protected:
    using ItemMap = engine::OrderedMap<std::string, std::shared_ptr<BaseInventoryItem>>;
    virtual const ItemMap& Items() const = 0;
};

}  // namespace game
