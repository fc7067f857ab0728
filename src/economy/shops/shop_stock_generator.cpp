#include "economy/shops/shop_stock_generator.h"

#include <algorithm>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_decorating_service.h"
#include "features/buildings/i_house_service.h"
#include "framework/utils/random_choice.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/world/chain_configs.h"

namespace game {

using namespace engine;

namespace {

// Positions count from 1, negative ones from the end. Logs an error and returns null when there is no such item.
const GameEntityConfig* AtChainPosition(const EntityChain& chain, int position, const EntityWithId& item) {
    auto index = position > 0 ? position - 1 : std::ssize(chain.EntityConfigs) + position;
    if (index >= 0 && index < std::ssize(chain.EntityConfigs)) return chain.EntityConfigs[index];
    LogWarning(Format("The shop leaves out {0}: {1} has no position {2}", item.Id, chain.Config->Id, position));
    return nullptr;
}

}  // namespace

void ShopStockGenerator::AppendTab(std::vector<ResourcesShopItemData>& stock, const ResourcesShopTabConfig& tab,
                                   ItemConfigs items, int playerLevel) const {
    for (size_t i = 0; i < std::min(tab.ItemsLevels.size(), tab.ItemsAmounts.size()); ++i) {
        int left = tab.ItemsAmounts[i];
        for (const ResourcesShopItemConfig* item : items) {
            bool fits = !item->IsGenerated && item->ItemLevel == tab.ItemsLevels[i] &&
                        item->MinPlayerLevel <= playerLevel && !_looks.Owns(item->ResourceID);
            if (fits && left-- > 0) stock.push_back({item->Id, item->Limit, ""});
        }
    }
    for (Ware& ware : Generate(items, playerLevel))
        stock.push_back({ware.Config->Id, ware.Config->Limit, std::move(ware.EntityId)});
}

std::vector<ShopStockGenerator::Ware> ShopStockGenerator::Generate(ItemConfigs items, int playerLevel) const {
    using enum ResourcesShopItemGeneratedMethod;
    auto rulesOf = [&](ResourcesShopItemGeneratedMethod method) {
        Rules rules;
        for (const ResourcesShopItemConfig* item : items) {
            const auto* rule = item->IsGenerated ? dynamic_cast<const Rule*>(item) : nullptr;
            if (rule && rule->Method == method && rule->MinPlayerLevel <= playerLevel && CanGenerateItem(*rule))
                rules.push_back(rule);
        }
        return rules;
    };
    std::vector<Ware> wares;
    for (const Rule* rule : rulesOf(Add)) wares.push_back({rule, ""});
    AddCollections(wares, rulesOf(CollectionChain));
    AddHouseParts(wares, rulesOf(HouseChain));
    AddCharacterParts(wares, rulesOf(CharacterPart));
    std::ranges::stable_sort(wares, {}, [](const Ware& ware) { return ware.Config->Order; });
    return wares;
}

bool ShopStockGenerator::CanGenerateItem(const Rule& rule) const {
    return (rule.ExploredEntityId.empty() || _chains.IsEntityExplored(rule.ExploredEntityId)) &&
           (rule.UnexploredEntityId.empty() || !_chains.IsEntityExplored(rule.UnexploredEntityId));
}

bool ShopStockGenerator::IsOfUse(std::string_view itemId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(itemId);
    if (!chain) return true;
    if (chain->Type == EntityType::Character) return !_chains.IsEntityExplored(chain->Config->Entities.back());
    const GameEntityConfig* whole = chain->EntityConfigs.back();
    if (const auto* crate = dynamic_cast<const CollectionConfig*>(whole)) {
        const EntityChain* contents = _chains.GetChain(crate->HouseChainID);
        if (contents) whole = contents->EntityConfigs.back();
    }
    const auto* house = dynamic_cast<const HouseConfig*>(whole);
    return !house || !_houses.IsFull(*house);
}

std::vector<const EntityChain*> ShopStockGenerator::LastStartedHouses(int count) const {
    std::vector<const EntityChain*> houses;
    for (const EntityChain& chain : _chains.Chains()) {
        if (chain.Type == EntityType::House && _chains.IsChainStarted(chain)) houses.push_back(&chain);
    }
    houses.erase(houses.begin(), houses.end() - std::clamp(count, 0, static_cast<int>(houses.size())));
    return houses;
}

void ShopStockGenerator::AddCollections(std::vector<Ware>& wares, const Rules& rules) const {
    std::vector<const EntityChain*> houses = LastStartedHouses(CollectionChainsLimit), eligible;
    for (const EntityChain& chain : _chains.Chains()) {
        if (chain.Type != EntityType::Collection || chain.EntityConfigs.empty()) continue;
        const auto* first = dynamic_cast<const CollectionConfig*>(chain.EntityConfigs.front());
        auto isItsHouse = [first](const EntityChain* house) { return house->Config->Id == first->HouseChainID; };
        if (first && std::ranges::any_of(houses, isItsHouse) && IsOfUse(first->Id)) eligible.push_back(&chain);
    }
    if (eligible.empty()) return;
    for (const Rule* rule : rules) {
        if (const auto* chest = AtChainPosition(**PickAny(eligible), rule->IndexInChain, *rule))
            wares.push_back({rule, chest->Id});
    }
}

void ShopStockGenerator::AddHouseParts(std::vector<Ware>& wares, const Rules& rules) const {
    auto isExplored = [this](const GameEntityConfig* part) { return part && _chains.IsEntityExplored(part->Id); };
    auto isStillSold = [&](const EntityChain& house, const Rule& rule) {
        if (rule.UnexploredIndexInChain == 0) return true;
        const GameEntityConfig* end = AtChainPosition(house, rule.UnexploredIndexInChain, rule);
        return end && !isExplored(end);
    };
    for (const EntityChain* house : LastStartedHouses(HouseChainsLimit)) {
        for (const Rule* rule : rules) {
            const GameEntityConfig* part = AtChainPosition(*house, rule->IndexInChain, *rule);
            if (isExplored(part) && isStillSold(*house, *rule) && IsOfUse(part->Id)) wares.push_back({rule, part->Id});
        }
    }
}

void ShopStockGenerator::AddCharacterParts(std::vector<Ware>& wares, const Rules& rules) const {
    const EntityChain* character = rules.empty() ? nullptr : _characters.GetCurrentCharacter();
    if (!character) return;
    for (const Rule* rule : rules) {
        if (rule->IndexInChain == std::ssize(character->EntityConfigs)) continue;  // the character itself
        if (const auto* part = AtChainPosition(*character, rule->IndexInChain, *rule))
            wares.push_back({rule, part->Id});
    }
}

}  // namespace game
