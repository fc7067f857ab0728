#pragma once

#include <string_view>
#include <vector>

namespace game {

class GameState;
class IConfigManager;
class ShopDataProvider;
struct PurchasesShopItemConfig;
struct PurchasesShopItemData;

// The items in the gem jar. Their order is that in which the save first contained them.
class PurchasesShopService {
public:
    PurchasesShopService(ShopDataProvider& section, IConfigManager& configs, GameState& state)
        : _section(section), _configs(configs), _state(state) {}

    void Initialize();
    // Null for a record whose config no longer exists.
    const PurchasesShopItemConfig* GetItemConfig(std::string_view id) const;
    std::vector<PurchasesShopItemData>& GetItemsData() const;
    // Creates a record for every pack that has none.
    void UpdateItems();

private:
    ShopDataProvider& _section;
    const IConfigManager& _configs;
    GameState& _state;
    std::vector<const PurchasesShopItemConfig*> _catalogue;
};

}  // namespace game
