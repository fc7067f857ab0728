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

// What the player can do now, without gems, to come by something: it steps back along what the thing needs, and gives
// the first step that helps soonest. When only waiting is left, it leads to what he waits for.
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

    // To one more such thing on the board, or to one that is to be woken.
    QuestLead To(IsWanted isWanted) const;
    // To so much more of what the wallet holds, or to such items: products, goods, tools, a currency. What lies on the
    // island is to be collected first.
    QuestLead ToMore(const std::string& id, int count = 1) const;
    // The same for one who takes it from the island, too.
    QuestLead ToNew(const std::string& id, int count) const;
    // To the one of them that serves him soonest and for the least energy; of equals to the nearest.
    QuestLead ToUse(EntityFilter fits) const;
    // The same, where each serves him only so many steps later.
    QuestLead ToUse(EntityFilter fits, engine::FunctionRef<int(const GameEntity&)> stepsOn) const;
    // To whatever brings more things onto the board.
    QuestLead ToSupplies() const;
    // To one of so many equal items, by the finger's shortest way to a merge.
    QuestLead ToMerge(size_t size, IsWanted makes) const;
    // To the first such land that is closed, or to what opening it takes.
    QuestLead ToOpen(engine::FunctionRef<bool(const Area&)> isWanted) const;
    // One that he can pay before the others, if possible without gems, and the one that leaves him the most of his
    // savings. Null while he has no stall.
    const ResourcesShopItemConfig* Ware(IsWantedWare isWanted) const;
    // Those within reach, the nearest first.
    Entities Reachable(EntityFilter fits) const;

private:
    using IsWantedId = engine::FunctionRef<bool(std::string_view)>;

    struct Goal {
        const EntityChain* Chain;
        int Level;
        int StepsOn;  // from there to what is wanted
    };

    QuestLead Find(IsWantedId isWanted) const;
    std::vector<Goal> GoalsOf(IsWantedId isWanted) const;
    // None for what doesn't bring any of them.
    std::optional<int> StepsBehindUseOf(const GameEntityConfig& thing, std::span<const Goal> goals) const;
    QuestLead MergeTowards(StepsFrom stepsFrom) const;
    // To a sleeping one of so many, if that takes no waiting.
    QuestLead ToWake(size_t size, IsWanted makes) const;
    QuestLead BuyFor(StepsFrom stepsFrom) const;
    // To a prize that he has earned.
    QuestLead ClaimFor(StepsFrom stepsFrom) const;
    // The part of what he has of its currency.
    float CostOf(const ResourcesShopItemConfig& ware) const;
    // The first locked one that is revealed, else the first under fog, or what must be opened before its fog lifts.
    const Area* NextArea(engine::FunctionRef<bool(const Area&)> isWanted) const;
    // To the drag that merges so many of its kind, or brings them together. If a hidden one is missing for that, to
    // what hides it.
    QuestLead ToJoin(const GameEntity& piece, size_t size) const;
    // Now, and without gems.
    bool CanBuy(const ResourcesShopItemConfig& ware) const;
    // Whether a tap on such an item grants the currency.
    bool Grants(std::string_view itemId, std::string_view currencyId) const;
    // Null for a currency, and for an empty cell.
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
    mutable std::vector<std::string> _sought;  // so that what needs itself ends the search
};

}  // namespace game
