/*
 * Tells whether a chain is among the wanted ones, and prices items by level or by a cost of their
 * own.
 */
#include "board/chains/entity_chains_helper.h"

#include <algorithm>

#include "board/chains/entity_chain.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

bool IsChainSuitable(const EntityChain& chain, std::span<const std::string> targetChainIds) {
    return targetChainIds.empty() || std::ranges::count(targetChainIds, chain.Config->Id) > 0;
}

int GetCostByLevel(int level, std::span<const int> costsPerLevel) {
    if (level < 0 || costsPerLevel.empty()) return 0;
    // With costs of 5, 10 and 20, level 1 costs 10, and level 7 uses index min(7, 2) = 2 and costs
    // 20. The check for an empty list keeps size() - 1 from wrapping round.
    return costsPerLevel[std::min(static_cast<size_t>(level), costsPerLevel.size() - 1)];
}

int GetSpecificCost(const GameEntity& entity, std::span<const std::string> specificIds,
                    std::span<const int> specificCosts, std::span<const int> costsPerLevel) {
    auto found = std::ranges::find(specificIds, entity.Id());
    if (found == specificIds.end()) return GetFirstLevelCost(costsPerLevel);
    auto index = static_cast<size_t>(found - specificIds.begin());
    // The two lists are matched by index. A listed id without a cost at its index gives 0, not the
    // first level's cost.
    return index < specificCosts.size() ? specificCosts[index] : 0;
}

}  // namespace game
