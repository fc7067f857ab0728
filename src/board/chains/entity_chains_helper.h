#pragma once

#include <span>
#include <string>

namespace game {

// Prices that depend on an item's place in its chain.

class GameEntity;
struct EntityChain;

// With an empty list, every chain is suitable.
bool IsChainSuitable(const EntityChain& chain, std::span<const std::string> targetChainIds);
// Levels beyond the list cost as much as its last one. 0 for a negative level or an empty list.
int GetCostByLevel(int level, std::span<const int> costsPerLevel);
inline int GetFirstLevelCost(std::span<const int> costsPerLevel) { return GetCostByLevel(0, costsPerLevel); }
// The entity's own cost if it is in the list, else the cost of the first level.
int GetSpecificCost(const GameEntity& entity, std::span<const std::string> specificIds,
                    std::span<const int> specificCosts, std::span<const int> costsPerLevel);

}  // namespace game
