/*
 * Judges how near a thing on the board or on closed land is to something wanted. The caller passes
 * stepsFrom, which rates a single item id. The step counters ask it about what the thing holds or
 * may give, add the uses needed to get that, and keep the lowest sum in a Fewest. The functions
 * further down don't use stepsFrom: they read costs, house chains and rough numbers of uses from
 * components and config classes.
 */
#include "features/progression/quests/ways/yields.h"

#include <algorithm>

#include "board/chains/entity_chain.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/constants.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

// Steps stays empty until an offer has a value, so "no way there" differs from "0 steps".
struct Fewest {
    std::optional<int> Steps;
    // With Steps at 3, an offer of 1 step and 1 more gives 2 and replaces it. An offer without
    // steps changes nothing.
    void Offer(std::optional<int> steps, int more) {
        if (steps && (!Steps || *steps + more < *Steps)) Steps = *steps + more;
    }
};

// The use that draws the item counts too. An item 2 steps from the goal costs 3 with no uses
// before it, and 5 with two.
void OfferUse(Fewest& fewest, const SourceLevelConfig& use, int usesBefore, const IConfigManager& configs,
              StepsFrom stepsFrom) {
    for (const std::string& unitId : use.Rewards) {
        const auto* unit = configs.Get<RewardUnitConfig>(unitId);
        // A reward unit that the configs don't have is skipped.
        for (size_t i = 0; unit && i < unit->Items.size(); ++i) fewest.Offer(stepsFrom(unit->Items[i]), 1 + usesBefore);
    }
}

}  // namespace

std::optional<int> StepsBehind(const GameEntity& thing, const IConfigManager& configs, StepsFrom stepsFrom) {
    Fewest fewest;
    if (const auto* holder = thing.Find<IHasRewards>()) {
        // These rewards need no further use, so nothing is added. Entries whose amount is used up
        // don't count.
        for (const RewardEntry& reward : holder->Rewards) {
            if (reward.Amount > 0) fewest.Offer(stepsFrom(reward.ResourceID), 0);
        }
    }
    if (const auto* holder = thing.Find<IHasWeightedRewards>()) {
        for (const RewardUnitConfig* unit : holder->PossibleRewards) {
            for (const std::string& id : unit->Items) fewest.Offer(stepsFrom(id), 1);
        }
    }
    if (const auto* tree = dynamic_cast<const ProductSourceConfig*>(thing.Config))
        fewest.Offer(stepsFrom(tree->Product), 0);
    const auto* source = thing.Find<IProducingComponent>();
    const SourceLevelConfig* before = nullptr;
    // Starts at the current level, since earlier levels are already used. Without a producing
    // component the loop doesn't run.
    for (int level = source ? source->CurrentLevel : 0; source && level < std::ssize(source->Configs); ++level) {
        const SourceLevelConfig* use = source->Configs[level];
        // Neighbouring levels may share one config. Only the first of them is offered, as the
        // later ones give the same items after more uses. From level 0 with configs A, A, B, A is
        // offered with 0 uses before it and B with 2.
        if (use && use != std::exchange(before, use))
            OfferUse(fewest, *use, level - source->CurrentLevel, configs, stepsFrom);
    }
    return fewest.Steps;
}

std::optional<int> StepsBehindUses(const GameEntityConfig& thing, const IConfigManager& configs, StepsFrom stepsFrom) {
    Fewest fewest;
    const auto* source = dynamic_cast<const ResourceSourceConfig*>(&thing);
    // Here the level itself is the number of uses before, because counting starts at the first
    // one.
    for (size_t level = 0; source && level < source->LevelConfigs.size(); ++level) {
        const auto* use = configs.Get<SourceLevelConfig>(source->LevelConfigs[level]);
        if (use) OfferUse(fewest, *use, static_cast<int>(level), configs, stepsFrom);
    }
    return fewest.Steps;
}

int EnergyToUse(const GameEntity& thing) {
    const auto* price = thing.Find<IHasResourcesCost>();
    const auto* timer = thing.Find<IUpdatableEntity>();
    // A finished timer counts like a running one. A thing without a timer shows its price every
    // time.
    if (!price || (timer && (timer->IsActive || timer->IsFinished))) return 0;
    const auto energy = std::ranges::find(price->RequiredResources, Constants::kEnergyId, &RewardEntry::ResourceID);
    return energy == price->RequiredResources.end() ? 0 : energy->Amount;
}

const std::string& HouseFedBy(const GameEntityConfig& thing) {
    // The function returns a reference, so the empty result must outlive the call.
    static const std::string kNone;
    if (const auto* heap = dynamic_cast<const ResourceSourceConfig*>(&thing)) return heap->HouseChainID;
    if (const auto* mine = dynamic_cast<const SourceGeneratorConfig*>(&thing)) return mine->HouseChainID;
    const auto* crate = dynamic_cast<const CollectionConfig*>(&thing);
    return crate ? crate->HouseChainID : kNone;
}

std::optional<int> UsesUntilPiece(const GameEntityConfig& thing, const EntityChain& chain,
                                  const IConfigManager& configs) {
    constexpr int kFromHeap = 1, kFromMine = 4;  // a mine makes the pieces of a heap
    const std::string& id = chain.Config->Id;
    const auto* heap = dynamic_cast<const ResourceSourceConfig*>(&thing);
    const auto* mine = dynamic_cast<const SourceGeneratorConfig*>(&thing);
    // Tells by the house chain whether the thing belongs to that house's land, and rates it by its
    // class.
    auto fromLandOf = [&](const std::string& houseChain) -> std::optional<int> {
        if (heap && heap->HouseChainID == houseChain) return kFromHeap;
        if (mine && mine->HouseChainID == houseChain) return kFromMine;
        return std::nullopt;
    };
    switch (chain.Type) {
        case EntityType::Collectable:
            // The wanted chain isn't compared here: any character counts as a giver of
            // collectables.
            return dynamic_cast<const CharacterConfig*>(&thing) ? std::optional(kFromMine) : std::nullopt;
        case EntityType::ProductResourceSource:
            return dynamic_cast<const ProductSourceGeneratorConfig*>(&thing) ? std::optional(kFromHeap) : std::nullopt;
        // Unlike the cases for houses, this needs the mine's own chain, not just the same house.
        case EntityType::ResourceSource: return mine && mine->ChainID == id ? std::optional(kFromHeap) : std::nullopt;
        // Heaps give the parts of their house, and pieces of the neighbour who lives in it.
        case EntityType::House: return fromLandOf(id);
        // A neighbour is traced to the house he lives in, then rated like that house. If his home
        // is the heap's house, the answer is 1; for a mine of that house it is 4. A neighbour
        // without a home in the configs gives an empty result.
        case EntityType::Character: {
            const auto homes = configs.Get<CharacterCrossConfig>();
            auto home = std::ranges::find(homes, id, &CharacterCrossConfig::CharacterChainID);
            return home == homes.end() ? std::nullopt : fromLandOf((*home)->HouseChainID);
        }
        default: return std::nullopt;
    }
}

}  // namespace game
