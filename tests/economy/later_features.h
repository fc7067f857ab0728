#pragma once

#include <deque>

#include "board/chains/entity_chain.h"
#include "features/animals/i_zoo_service.h"
#include "features/buildings/i_character_service.h"
#include "features/buildings/i_collection_service.h"
#include "features/buildings/i_house_service.h"
#include "features/buildings/i_product_service.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "features/progression/i_quest_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/chain_configs.h"
#include "support/no_buildings.h"
#include "support/no_events.h"
#include "support/no_twisted_park.h"

// A player far into the game, for resolving placeholders. A chain's id is its prefix. The built house has the ids of
// the berry chain, since the real chain service must know them.
struct LaterFeatures : game::NoHouses,
                       game::NoCharacters,
                       game::NoHouseCollections,
                       game::NoProducts,
                       game::NoManufacturing,
                       game::IQuestService,
                       game::IZooService,
                       game::NoMainLiveOps,
                       game::NoLiveOpsIslands,
                       game::NoTwistedParkVariant {
    using Ids = std::vector<std::string>;
    using Chains = std::vector<const game::EntityChain*>;

    LaterFeatures() { _built.Goods = {"jam", "pie"}; }

    std::string CurrentHouse = "house_b";
    Ids BuiltHouses{"berry_7"};
    Ids Products{"wheat", "corn"};
    Ids RareAnimals{"fox", "owl", "elk"};

    const game::EntityChain* GetCurrentHouse() const override { return Chain(CurrentHouse); }
    Ids GetBuiltHouses() const override { return BuiltHouses; }
    int GetHouseIndex(std::string_view chainId) const override { return chainId.back() - 'a' + 1; }
    const game::HouseConfig* GetHouseConfig(std::string_view) const override { return &_built; }
    std::string GetHousePrefixFromChain(std::string_view id) const override { return std::string(id); }
    std::string GetGeneratorPrefixFromChain(std::string_view id) const override { return std::string(id); }
    std::string GetCollectionPrefixFromChain(std::string_view id) const override { return std::string(id); }
    const game::EntityChain* GetCurrentCharacter() const override { return Chain("elf"); }
    std::string GetCurrentHouseCollection() const override { return "box_b"; }
    std::string GetPreviousHouseCollection() const override { return "box_a"; }

    Ids GetAllTools() const override { return {"axe", "saw"}; }
    Ids GetCurrentIngredients(game::IngredientType type) const override {
        return type == game::IngredientType::Product ? Products : Ids{"milk"};
    }
    Chains GetCurrentProductSourceChains(game::IngredientType type) const override {
        return ChainsOf(GetCurrentIngredients(type));
    }
    std::string GetProductPartPrefix(std::string_view id) const override { return std::string(id) + "_seed"; }
    Ids GetAvailableGoods() const override { return {"jam", "tea"}; }
    bool IsGoodsAvailable(std::string_view id) const override { return id != "pie"; }

    Chains GetCommonChains() const override { return {}; }
    Chains GetRareChains() const override { return ChainsOf(RareAnimals); }
    Chains GetEpicChains() const override { return {}; }
    std::span<const std::string> DailyQuestRewardIDs() const override { return _daily; }
    int UnfinishedProgressQuestCount() const override { return 0; }
    std::shared_ptr<game::Quest> CreateQuest(const std::string&, game::QuestType) override { return nullptr; }
    void StartQuest(std::shared_ptr<game::Quest>) override {}
    std::string GetMainLiveOpsPrefix() const override { return "fair"; }
    std::string GetMainLiveOpsCurrencyID() override { return "tickets"; }
    Ids GetSecondaryChainPrefixes() const override { return {"shell", "kelp"}; }
    std::string HealingItemPrefix() const override { return "balm"; }

private:
    const game::EntityChain* Chain(const std::string& prefix) const {
        if (prefix.empty()) return nullptr;
        auto& config = _configs.emplace_back();
        config.Id = prefix;
        config.Entities = {prefix + "_1", prefix + "_2"};
        return &_chains.emplace_back(game::EntityChain{.Config = &config});
    }
    Chains ChainsOf(const Ids& prefixes) const {
        Chains chains;
        for (const std::string& prefix : prefixes) chains.push_back(Chain(prefix));
        return chains;
    }

    game::HouseConfig _built;
    Ids _daily{"monday", "tuesday"};
    mutable std::deque<game::EntityChainConfig> _configs;
    mutable std::deque<game::EntityChain> _chains;
};
