/*
 * Answers a question such as where to get an item with one QuestLead, by gathering candidate leads
 * and letting _gate keep the best. To and ToNew end in Find, which turns the wanted ids into goals
 * on merge chains and measures gifts, things on the board, merges, prizes and wares by the steps
 * that remain to a goal. What a thing needs before it can be used is left to _work, which calls
 * back into the public questions here for whatever is lacking. Since _gate keeps the first of
 * equal leads, the order of the Prefer calls settles ties.
 */
#include "features/progression/quests/ways/way_finder.h"

#include <algorithm>
#include <climits>
#include <tuple>
#include <utility>

#include "board/chains/entity_chain_service.h"
#include "board/merging/merge_service.h"
#include "economy/shops/i_resources_shop_presence.h"
#include "economy/shops/resources_shop_service.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ways/piece_to_drag.h"
#include "features/progression/quests/ways/target_gate.h"
#include "features/progression/quests/ways/work_finder.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/areas/area.h"
#include "map/areas/unlock_schemes.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/shop_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/shop_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"

namespace game {

using namespace engine;

// ---- questions

QuestLead WayFinder::To(IsWanted isWanted) const {
    // Find also asks about ids of currencies. ItemOf gives null for those, so isWanted sees items
    // only.
    return Find([&](std::string_view id) {
        const GameEntityConfig* item = ItemOf(id);
        return item && isWanted(*item);
    });
}

// The count matters only to ToNew. A single item on the board that grants the currency is enough
// to lead there first, even if it covers less than what is asked for.
QuestLead WayFinder::ToMore(const std::string& id, int count) const {
    QuestLead soonest = ToUse([&](const GameEntity& thing) { return thing.IsActive && Grants(thing.Id(), id); });
    if (!soonest) soonest = ToNew(id, count);
    return soonest;
}

// Goods may need something that needs the same goods again. The inner call finds the id in _sought
// and returns an empty lead, which WorkFinder::ToLacking turns into an endless wait. Without this
// check the two classes would call each other without end.
QuestLead WayFinder::ToNew(const std::string& id, int count) const {
    if (std::ranges::count(_sought, id) > 0) return {};
    struct Sought {
        std::vector<std::string>& Ids;
        ~Sought() { Ids.pop_back(); }
    };
    // Push first, then create the guard, since its destructor pops the last id on whichever path
    // the method is left. Nested searches pop their own ids before that, so the last one is again
    // the id pushed here.
    _sought.push_back(id);
    const Sought untilFound{_sought};

    // The span holds exactly this id. An empty span would ask ToMake for any goods at all.
    QuestLead soonest = _work->ToMake(count, {&id, 1});
    _gate.Prefer(soonest, Find([&](std::string_view thing) { return thing == id || Grants(thing, id); }));
    if (id == Constants::kEnergyId) {
        _gate.Prefer(soonest, ToUse([](const GameEntity& thing) {
                         const auto* pinwheel = thing.Find<EnergyGeneratorComponent>();
                         return pinwheel && pinwheel->CurrentEnergy > 0;
                     }));
    }
    // Ships bring tools, too, but only after hours. It is better to open land on which such a tool lies.
    constexpr float kVoyage = 4 * 3600;
    // Land under fog doesn't count, so in that case the harbor is still compared.
    const bool liesOnOpenableLand = soonest.Land() && !soonest.IsUnderFog();
    const EntityPtr quay = FirstOfType(_state, EntityType::Harbor);
    if (quay && dynamic_cast<const ToolConfig*>(ItemOf(id)) && !liesOnOpenableLand)
        _gate.Prefer(soonest, _work->With(quay).AndThen(kVoyage));
    return soonest;
}

QuestLead WayFinder::ToUse(EntityFilter fits) const {
    // The division drops the remainder: a thing that takes 3 energy adds no step, one that takes 8
    // adds two.
    constexpr int kEnergyAStep = 4;
    return ToUse(fits, [](const GameEntity& thing) { return EnergyToUse(thing) / kEnergyAStep; });
}

QuestLead WayFinder::ToUse(EntityFilter fits, FunctionRef<int(const GameEntity&)> stepsOn) const {
    QuestLead soonest;
    // Reachable lists the nearest first, and Prefer keeps the first of equals, so distance decides
    // a tie without being part of the lead.
    for (const EntityPtr& thing : Reachable(fits)) _gate.Prefer(soonest, _work->With(thing).PlusSteps(stepsOn(*thing)));
    return soonest;
}

QuestLead WayFinder::ToSupplies() const {
    QuestLead soonest = ToUse([](const GameEntity& thing) {
        return thing.IsActive && thing.Has<IHasWeightedRewards>() && thing.Type != EntityType::House;
    });
    for (const auto& gift : _state.RewardObjects) _gate.Prefer(soonest, gift);
    return soonest;
}

// Looks at each kind of piece once, starting from the nearest. A kind that already lies together
// ends the search; the other drags compete in "apart", and ToWake is asked only if there are none.
QuestLead WayFinder::ToMerge(size_t size, IsWanted makes) const {
    std::vector<std::string_view> seen;
    QuestLead apart;
    for (const EntityPtr& piece : Reachable([](const GameEntity& thing) { return thing.IsActive; })) {
        if (std::ranges::count(seen, piece->Id()) > 0) continue;
        seen.push_back(piece->Id());
        const GameEntityConfig* result = ItemOf(piece->Config->MergedID);
        if (!result || !_chains.IsMergable(*piece) || !makes(*result)) continue;
        const QuestLead dragged = ToJoin(*piece, size);
        if (!dragged) continue;
        // ToJoin may lead to what hides a piece, so the id is compared before the neighbours are
        // counted. If an earlier hint to this group was in vain, it has to compete like the
        // others.
        const bool isGroup = dragged.Entity() && dragged.Entity()->Id() == piece->Id() &&
                             _map.GetAdjacentEntities(dragged.Entity()->Position()).size() >= size;
        if (isGroup && !_gate.WasInVain(dragged)) return dragged;
        _gate.Prefer(apart, dragged);
    }
    return apart ? apart : ToWake(size, makes);
}

QuestLead WayFinder::ToWake(size_t size, IsWanted makes) const {
    const Entities things = Reachable([](const GameEntity&) { return true; });
    QuestLead soonest;
    for (const EntityPtr& piece : things) {
        const GameEntityConfig* result = piece->IsActive ? nullptr : ItemOf(piece->Config->MergedID);
        if (!result || !makes(*result)) continue;
        // The list isn't filtered, so active pieces count too: for a size of 3, two active pieces
        // and a sleeping one are enough.
        const auto alike = std::ranges::count(things, piece->Id(), [](const EntityPtr& thing) { return thing->Id(); });
        if (alike < static_cast<ptrdiff_t>(size)) continue;
        const QuestLead lead = _work->With(piece);
        // WorkFinder gives a running timer a wait of at least one second, so a wait of 0 means
        // that he can act at once.
        if (lead.Wait == 0) _gate.Prefer(soonest, lead.PlusSteps(static_cast<int>(size)));
    }
    return soonest;
}

// ---- the search

QuestLead WayFinder::Find(IsWantedId isWanted) const {
    // A house is built on its site, even if other pieces of it lie about.
    const Entities sites = Reachable([&](const GameEntity& thing) {
        return thing.Type == EntityType::House && !thing.IsActive && isWanted(thing.Id());
    });
    // This returns even if the lead is an endless wait, so gifts, merges and wares aren't tried
    // for a house whose site is within reach.
    if (!sites.empty()) return _work->With(sites.front());

    const std::vector<Goal> goals = GoalsOf(isWanted);
    // Gives the steps from an item to the nearest goal, or nothing if it doesn't help. With a goal
    // at level 5 and StepsOn 0, an item at level 2 of that chain is 3 steps away. An item above
    // the goal's level doesn't count, since merging only leads upwards. Items that no goal's chain
    // can use are judged by what using them brings.
    auto stepsFrom = [&](std::string_view id) {
        if (isWanted(id)) return std::optional(0);
        std::optional<int> fewest;
        for (const Goal& goal : goals) {
            const int level = goal.Chain->LevelOf(id), steps = goal.Level - level + goal.StepsOn;
            if (level >= 0 && level <= goal.Level) fewest = std::min(fewest.value_or(INT_MAX), steps);
        }
        const GameEntityConfig* item = fewest ? nullptr : ItemOf(id);
        return item ? StepsBehindUseOf(*item, goals) : fewest;
    };
    QuestLead soonest;
    for (const auto& gift : _state.RewardObjects) {
        // A gift may hold several rewards. Each is measured by itself, so the most useful one
        // decides how good the gift is.
        for (const RewardEntry& reward : gift->Rewards) {
            if (std::optional<int> steps = stepsFrom(reward.ResourceID))
                _gate.Prefer(soonest, QuestLead(gift).PlusSteps(*steps));
        }
    }
    for (const EntityPtr& thing : Reachable([](const GameEntity&) { return true; })) {
        // An active thing counts for what it yields, a sleeping one for what it is itself. If that
        // leads nowhere, the pieces that its use may bring are tried.
        std::optional<int> steps = thing->IsActive ? StepsBehind(*thing, _configs, stepsFrom) : stepsFrom(thing->Id());
        if (!steps) steps = StepsBehindUseOf(*thing->Config, goals);
        if (steps) _gate.Prefer(soonest, _work->With(thing).PlusSteps(*steps));
    }
    // These three come after the board, so a merge, a prize or a ware has to be better than a
    // thing found there, not just as good.
    _gate.Prefer(soonest, MergeTowards(stepsFrom));
    _gate.Prefer(soonest, ClaimFor(stepsFrom));
    _gate.Prefer(soonest, BuyFor(stepsFrom));
    // An endless wait, such as for a ware that he can't pay for, isn't good enough to stop here.
    // It stays in "soonest" and is compared with opening land.
    if (soonest && soonest.Wait < QuestLead::kEndless) return soonest;

    auto helpsThere = [&](const LevelCell* cell) {
        const GameEntityConfig* thing = ItemOf(cell->Config.EntityId);
        return thing && (stepsFrom(thing->Id) || StepsBehindUses(*thing, _configs, stepsFrom));
    };
    _gate.Prefer(soonest, ToOpen([&](const Area& area) { return std::ranges::any_of(area.Cells(), helpsThere); }));
    return soonest;
}

std::optional<int> WayFinder::StepsBehindUseOf(const GameEntityConfig& thing, std::span<const Goal> goals) const {
    std::optional<int> fewest;
    for (const Goal& goal : goals) {
        const std::optional<int> uses = UsesUntilPiece(thing, *goal.Chain, _configs);
        // Sums the uses until the first piece appears, the merges from there to the goal and the
        // steps after it. With 3 uses, a goal at level 4 and StepsOn 0 that makes 7.
        if (uses) fewest = std::min(fewest.value_or(INT_MAX), *uses + goal.Level + goal.StepsOn);
    }
    return fewest;
}

QuestLead WayFinder::MergeTowards(StepsFrom stepsFrom) const {
    QuestLead soonest;
    std::vector<std::string_view> seen;
    for (const EntityPtr& piece : Reachable([](const GameEntity& thing) { return thing.IsActive; })) {
        if (piece->Config->MergedID.empty() || std::ranges::count(seen, piece->Id()) > 0) continue;
        seen.push_back(piece->Id());
        const std::optional<int> steps = stepsFrom(piece->Config->MergedID);
        // The steps are counted from the result of the merge, not from the piece, because the drag
        // itself is the step in between.
        const QuestLead dragged = steps ? ToJoin(*piece, kSmallestMerge) : QuestLead();
        if (dragged) _gate.Prefer(soonest, dragged.PlusSteps(*steps));
    }
    return soonest;
}

QuestLead WayFinder::BuyFor(StepsFrom stepsFrom) const {
    const ResourcesShopItemConfig* ware = Ware([&](const ResourcesShopItemConfig&, const RewardEntry& gives) {
        return stepsFrom(gives.ResourceID).has_value();
    });
    if (!ware) return {};
    // Ware also returns wares that are sold out, too expensive or priced in gems. The endless wait
    // lets Find prefer other ways to those.
    QuestLead lead = QuestLead(ware).After(CanBuy(*ware) ? 0 : QuestLead::kEndless);
    lead.Cost = CostOf(*ware);
    return lead;
}

QuestLead WayFinder::ClaimFor(StepsFrom stepsFrom) const {
    QuestLead soonest;
    // On other maps prizes are left out, even if they would help.
    if (_mapLevel.Data->LevelId != Constants::kMainMap) return soonest;
    for (const QuestPrize& prize : _quests->WaitingPrizes()) {
        if (const std::optional<int> steps = stepsFrom(prize.ItemId))
            _gate.Prefer(soonest, QuestLead(prize).PlusSteps(*steps));
    }
    return soonest;
}

// The highest wanted item of each chain. On an event's island also the chains that bring the first piece of the main
// one.
std::vector<WayFinder::Goal> WayFinder::GoalsOf(IsWantedId isWanted) const {
    std::vector<Goal> goals;
    for (const EntityChain& chain : _chains.Chains()) {
        // Goes down from the top and stops at the first wanted item, so a chain gives one goal at
        // most. Lower items of the chain are measured against that goal; gaps without a config are
        // skipped.
        for (int level = static_cast<int>(chain.EntityConfigs.size()) - 1; level >= 0; --level) {
            if (!chain.EntityConfigs[level] || !isWanted(chain.EntityConfigs[level]->Id)) continue;
            goals.push_back({&chain, level, 0});
            break;
        }
    }
    const ExpeditionConfig* trip = _islands->ActiveExpedition();
    auto main = std::ranges::find_if(
        goals, [&](const Goal& goal) { return trip && goal.Chain->Config->Id == trip->MainChainID; });
    if (main == goals.end()) return goals;
    // Levels start at 0, so a first piece needs Level merges, and one more step brings that piece:
    // a main goal at level 4 gives 5. Read it before the loop, because push_back may move the
    // goals and leave "main" dangling.
    const int stepsOn = main->Level + 1;
    for (const std::string& id : trip->SecondaryChainsIDs) {
        const EntityChain* chain = _chains.GetChain(id);
        if (chain) goals.push_back({chain, static_cast<int>(chain->EntityConfigs.size()) - 1, stepsOn});
    }
    return goals;
}

Entities WayFinder::Reachable(EntityFilter fits) const {
    std::vector<std::pair<float, EntityPtr>> found;
    for (const EntityPtr& thing : _state.Entities) {
        if (thing->IsAvailable() && _gate.IsAwake(*thing) && fits(*thing))
            found.emplace_back(_guide->DistanceFromFocus(*thing), thing);
    }
    // Sorts by distance alone; comparing whole pairs would order equal distances by pointer. Being
    // stable, the sort leaves things at the same distance in the order of _state.Entities.
    std::ranges::stable_sort(found, {}, &std::pair<float, EntityPtr>::first);
    Entities things;
    for (auto& [distance, thing] : found) things.push_back(std::move(thing));
    return things;
}

QuestLead WayFinder::ToJoin(const GameEntity& piece, size_t size) const {
    Entities alike = Reachable([&](const GameEntity& thing) {
        return thing.IsActive && thing.Id() == piece.Id() && !_obsolete->IsEntityObsolete(thing);
    });
    if (alike.size() < size) return {};
    // Moves the pieces that can't be touched to the back and returns that part. Both parts stay
    // sorted by distance, so hidden.front() is the nearest hidden piece.
    const auto hidden =
        std::ranges::stable_partition(alike, [this](const EntityPtr& thing) { return _guide->CanBeTouched(*thing); });
    QuestLead missing;
    // Of 4 pieces with 2 hidden, 2 remain, too few for a size of 3, so the way leads to a hidden
    // one. With 1 hidden the other 3 suffice. Going through the gate swaps the hidden piece for
    // what stands before it.
    if (!hidden.empty() && alike.size() - hidden.size() < size) _gate.Prefer(missing, hidden.front());
    alike.erase(hidden.begin(), hidden.end());
    return missing ? missing : PieceToDrag(alike, _map, size);
}

bool WayFinder::Grants(std::string_view itemId, std::string_view currencyId) const {
    const auto* find = dynamic_cast<const CollectableConfig*>(ItemOf(itemId));
    return find && find->ResourceID == currencyId;
}

const GameEntityConfig* WayFinder::ItemOf(std::string_view id) const {
    const EntityWithId* const* record = _configs.GetAll().Find(id);
    return record ? dynamic_cast<const GameEntityConfig*>(*record) : nullptr;
}

// ---- the stall, and land

const ResourcesShopItemConfig* WayFinder::Ware(IsWantedWare isWanted) const {
    if (!_stallButton->IsActiveForMap(_mapLevel.Data->LevelId)) return nullptr;
    const ResourcesShopItemConfig* best = nullptr;
    std::tuple<bool, bool, bool, float> fewest;
    for (const ResourcesShopItemData* item : _stall.GetItemsData()) {
        const ResourcesShopItemConfig& ware = *_stall.GetItemConfig(item->Id);
        if (!isWanted(ware, _stall.GetItemReward(*item))) continue;
        const RewardEntry price = _stall.GetItemPrice(*item);
        // Tuples compare from left to right, and false comes before true. An affordable ware for
        // 0.9 of his coins therefore beats one for 0.1 of his gems, but a ware that he can't pay
        // for loses to both.
        const std::tuple hurdles(_stall.IsSoldOut(*item), !_wallet.HasEnough(price.ResourceID, price.Amount),
                                 price.Amount > 0 && price.ResourceID == Constants::kHardCurrencyId, CostOf(ware));
        if (!best || hurdles < fewest) best = &ware, fewest = hurdles;
    }
    return best;
}

float WayFinder::CostOf(const ResourcesShopItemConfig& ware) const {
    const RewardEntry price = _stall.GetItemPrice(*_stall.GetItemData(ware.Id));
    // The minimum of 1 avoids dividing by zero. A price of 50 is 0.25 with 200 in the wallet, and
    // 50 with nothing.
    const int savings = std::max(1, _wallet.GetCurrencyAmount(price.ResourceID));
    return static_cast<float>(price.Amount) / static_cast<float>(savings);
}

bool WayFinder::CanBuy(const ResourcesShopItemConfig& ware) const {
    const ResourcesShopItemData& item = *_stall.GetItemData(ware.Id);
    const RewardEntry price = _stall.GetItemPrice(item);
    // A ware that costs 0 gems is free, so it passes.
    return !_stall.IsSoldOut(item) && _wallet.HasEnough(price.ResourceID, price.Amount) &&
           (price.Amount == 0 || price.ResourceID != Constants::kHardCurrencyId);
}

QuestLead WayFinder::ToOpen(FunctionRef<bool(const Area&)> isWanted) const {
    const Area* land = NextArea(isWanted);
    // Nothing can be paid for land under fog, so the lead is the land itself.
    if (!land || !land->IsRevealed()) return land;
    if (const auto* barred = dynamic_cast<const StaticSourceLockedLevelAreaConfig*>(land->Config)) {
        const EntityPtr source = _map.GetEntityOnCell(CellOfSource(*barred));
        return source ? _work->With(source) : land;
    }
    const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(land->Config);
    if (!priced) return land;
    const QuestLead lacking = _work->ToAfford(PriceOf(*priced));
    return lacking ? lacking : land;
}

const Area* WayFinder::NextArea(FunctionRef<bool(const Area&)> isWanted) const {
    // Any revealed area comes before any under fog; within each group the lowest index wins.
    auto rank = [](const Area& area) { return std::pair(!area.IsRevealed(), area.Index); };
    const Area* next = nullptr;
    for (const auto& area : _state.Areas) {
        if (!area->IsUnlocked() && isWanted(*area) && (!next || rank(*area) < rank(*next))) next = area.get();
    }
    // Walks from land under fog back to the area whose opening lifts it. If area 9 waits for 7,
    // and 7 for the revealed area 4, the result is 4. The number of areas limits the steps, so
    // areas that wait for each other can't hold the loop forever.
    for (size_t steps = _state.Areas.size(); steps > 0 && next && !next->IsRevealed(); --steps) {
        const auto key = MapLevelService::TryGetRevealNumber(*next->Config, AreaRevealType::AreaUnlock);
        auto before = std::ranges::find(_state.Areas, key.value_or(0), &Area::Index);
        // If the area before it is unknown or already open, there is nothing to open first, and
        // the current one stays.
        if (before == _state.Areas.end() || (*before)->IsUnlocked()) break;
        next = before->get();
    }
    return next;
}

}  // namespace game
