#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "board/entities/entity_lists.h"
#include "engine/collections/function_ref.h"
#include "engine/container/injected.h"
#include "features/progression/quests/ways/quest_lead.h"
#include "features/progression/quests/ways/yields.h"
#include "framework/rewards/reward_entry.h"

namespace game {

class EntityChainService;
class GameState;
class IConfigManager;
class IEntityMap;
class ILiveOpsIslandsService;
class IObsoleteEntitiesService;
class IQuestGuide;
class IResourcesShopPresence;
class IWallet;
class MapLevelDataProvider;
class QuestService;
class ResourcesShopService;
class TargetGate;
class WorkFinder;
struct EntityChain;
struct GameEntityConfig;

// Finds what the player can do now, without gems, to get something. It goes back along what the thing needs, and
// returns the first step of the quickest way. If he can only wait, it leads to what he waits for.
class WayFinder {
public:
    using IsWanted = engine::FunctionRef<bool(const GameEntityConfig&)>;
    using IsWantedWare = engine::FunctionRef<bool(const ResourcesShopItemConfig&, const RewardEntry& gives)>;

    WayFinder(const GameState& state, const EntityChainService& chains, const IConfigManager& configs,
              const IWallet& wallet, const IEntityMap& map, const MapLevelDataProvider& mapLevel,
              const ResourcesShopService& stall, const TargetGate& gate,
              engine::Lazy<IResourcesShopPresence> stallButton, engine::Lazy<ILiveOpsIslandsService> islands,
              engine::Lazy<IObsoleteEntitiesService> obsolete, engine::Lazy<IQuestGuide> guide,
              engine::Lazy<WorkFinder> work, engine::Lazy<QuestService> quests)
        : _state(state),
          _chains(chains),
          _configs(configs),
          _wallet(wallet),
          _map(map),
          _mapLevel(mapLevel),
          _stall(stall),
          _gate(gate),
          _stallButton(stallButton),
          _islands(islands),
          _obsolete(obsolete),
          _guide(guide),
          _work(work),
          _quests(quests) {}

    // Leads to one more thing of this kind on the board, or to one that he can activate.
    QuestLead To(IsWanted isWanted) const;
    // Leads to more of something in the wallet or to more such items: products, goods, tools, a currency. What lies on
    // the island already is collected first.
    QuestLead ToMore(const std::string& id, int count = 1) const;
    // The same, but what lies on the island doesn't count.
    QuestLead ToNew(const std::string& id, int count) const;
    // Leads to the thing that he can use soonest and for the least energy; of equal ones to the nearest.
    QuestLead ToUse(EntityFilter fits) const;
    // The same, where stepsOn tells how many steps remain after using a thing.
    QuestLead ToUse(EntityFilter fits, engine::FunctionRef<int(const GameEntity&)> stepsOn) const;
    // Leads to something that brings more things onto the board.
    QuestLead ToSupplies() const;
    // Leads to one of at least "size" equal items, whichever is the shortest drag to a merge.
    QuestLead ToMerge(size_t size, IsWanted makes) const;
    // Leads to the first closed area that is wanted, or to what he needs to open it.
    QuestLead ToOpen(engine::FunctionRef<bool(const Area&)> isWanted) const;
    // The best of the wanted wares: first those that he can pay for, then those without a price in gems, then those
    // that cost the least of what he has. Null while he has no stall.
    const ResourcesShopItemConfig* Ware(IsWantedWare isWanted) const;
    // The things that he can reach, the nearest first.
    Entities Reachable(EntityFilter fits) const;

private:
    using IsWantedId = engine::FunctionRef<bool(std::string_view)>;

    struct Goal {
        const EntityChain* Chain;
        int Level;
        int StepsOn;  // how many steps it takes from this item to the wanted one
    };

    QuestLead Find(IsWantedId isWanted) const;
    std::vector<Goal> GoalsOf(IsWantedId isWanted) const;
    // Empty when using it brings him no closer to any goal.
    std::optional<int> StepsBehindUseOf(const GameEntityConfig& thing, std::span<const Goal> goals) const;
    QuestLead MergeTowards(StepsFrom stepsFrom) const;
    // Leads to activating one of at least "size" equal things, if he can do it without waiting.
    QuestLead ToWake(size_t size, IsWanted makes) const;
    QuestLead BuyFor(StepsFrom stepsFrom) const;
    // Leads to a prize that he has earned and not taken yet.
    QuestLead ClaimFor(StepsFrom stepsFrom) const;
    // The price as a share of what he has of that currency.
    float CostOf(const ResourcesShopItemConfig& ware) const;
    // The first closed area that is revealed, else the first under fog, or the area that must be opened before its fog
    // lifts.
    const Area* NextArea(engine::FunctionRef<bool(const Area&)> isWanted) const;
    // Leads to the drag that merges "size" pieces of this kind, or that brings them together. If that takes a hidden
    // piece, it leads to what hides the piece.
    QuestLead ToJoin(const GameEntity& piece, size_t size) const;
    // Whether he can buy it now, and without gems.
    bool CanBuy(const ResourcesShopItemConfig& ware) const;
    // Whether a tap on such an item grants the currency.
    bool Grants(std::string_view itemId, std::string_view currencyId) const;
    // Null for a currency, and for an empty id.
    const GameEntityConfig* ItemOf(std::string_view id) const;

    const GameState& _state;
    const EntityChainService& _chains;
    const IConfigManager& _configs;
    const IWallet& _wallet;
    const IEntityMap& _map;
    const MapLevelDataProvider& _mapLevel;
    const ResourcesShopService& _stall;
    const TargetGate& _gate;
    engine::Lazy<IResourcesShopPresence> _stallButton;
    engine::Lazy<ILiveOpsIslandsService> _islands;
    engine::Lazy<IObsoleteEntitiesService> _obsolete;
    engine::Lazy<IQuestGuide> _guide;
    engine::Lazy<WorkFinder> _work;
    engine::Lazy<QuestService> _quests;
    // what is being searched for, so that a thing that needs itself ends the search
    mutable std::vector<std::string> _sought;
};

}  // namespace game
