#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "save/config/world/shop_configs.h"
#include "save/sections/shop_data.h"

namespace game {

class EntityChainService;
class ICharacterService;
class IDecoratingService;
class IHouseService;
struct EntityChain;

// Chooses what a tab of the resources shop offers.
class ShopStockGenerator {
public:
    using ItemConfigs = std::span<const ResourcesShopItemConfig* const>;

    ShopStockGenerator(EntityChainService& chains, ICharacterService& characters, IDecoratingService& looks,
                       IHouseService& houses)
        : _chains(chains), _characters(characters), _looks(looks), _houses(houses) {}

    // Chests and parts are offered for the houses that were started last. These are the numbers of houses.
    int CollectionChainsLimit = 0;
    int HouseChainsLimit = 0;

    // Adds the tab's fixed items, then its generated ones in their order.
    void AppendTab(std::vector<ResourcesShopItemData>& stock, const ResourcesShopTabConfig& tab, ItemConfigs items,
                   int playerLevel) const;
    // False for a piece of a neighbour who is there already, for parts of a house that has all of them, and for crates
    // of such parts.
    bool IsOfUse(std::string_view itemId) const;

private:
    using Rule = ResourcesShopItemGeneratedConfig;
    using Rules = std::vector<const Rule*>;
    struct Ware {
        const Rule* Config;
        std::string EntityId;
    };

    std::vector<Ware> Generate(ItemConfigs items, int playerLevel) const;
    bool CanGenerateItem(const Rule& rule) const;
    std::vector<const EntityChain*> LastStartedHouses(int count) const;
    void AddCollections(std::vector<Ware>& wares, const Rules& rules) const;
    void AddHouseParts(std::vector<Ware>& wares, const Rules& rules) const;
    void AddCharacterParts(std::vector<Ware>& wares, const Rules& rules) const;

    const EntityChainService& _chains;
    const ICharacterService& _characters;
    const IDecoratingService& _looks;
    const IHouseService& _houses;
};

}  // namespace game
