#pragma once

#include "save/store/i_data_locker.h"
#include "save/store/i_save_data_provider.h"
#include "save/wallet/i_inventory.h"

namespace game {

class Inventory : public IInventory, public ISaveDataProvider, public ILockableData {
public:
    void Add(std::shared_ptr<BaseInventoryItem> item) override;
    void Remove(std::string_view id) override;

    std::string_view Key() const override { return "INVENTORY"; }
    std::string GetData() override;
    // Works while it is locked too.
    void SetData(std::string_view jsonData) override;

    bool IsLocked() const override { return _isLocked; }
    void SetLocked(bool isLocked) override { _isLocked = isLocked; }

private:
    const ItemMap& Items() const override { return _items; }

    ItemMap _items;
    bool _isLocked = false;
};

}  // namespace game
