#pragma once

#include <string_view>
#include <vector>

namespace game {

class GameState;
class IConfigManager;
class ShopDataProvider;
struct PurchasesShopItemConfig;
struct PurchasesShopItemData;

// The gem jar's catalogue. Its cards keep the order in which the save first knew them.
class PurchasesShopService {
public:
    PurchasesShopService(ShopDataProvider& section, IConfigManager& configs, GameState& state)
        : _section(section), _configs(configs), _state(state) {}

    void Initialize();
    // Null for a record that has outlived its config.
    const PurchasesShopItemConfig* GetItemConfig(std::string_view id) const;
    std::vector<PurchasesShopItemData>& GetItemsData() const;
    // Gives every pack a record.
    void UpdateItems();

private:
    ShopDataProvider& _section;
    const IConfigManager& _configs;
    GameState& _state;
    std::vector<const PurchasesShopItemConfig*> _catalogue;
};

}  // namespace game
