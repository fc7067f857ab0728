#pragma once

#include <span>
#include <string>

namespace game {

// Prices by an item's place in its chain.

class GameEntity;
struct EntityChain;

// Without targets every chain suits.
bool IsChainSuitable(const EntityChain& chain, std::span<const std::string> targetChainIds);
// Beyond the list, its last cost; 0 for a negative level and for an empty list.
int GetCostByLevel(int level, std::span<const int> costsPerLevel);
inline int GetFirstLevelCost(std::span<const int> costsPerLevel) { return GetCostByLevel(0, costsPerLevel); }
// The entity's own cost where it is listed, else that of the first level.
int GetSpecificCost(const GameEntity& entity, std::span<const std::string> specificIds,
                    std::span<const int> specificCosts, std::span<const int> costsPerLevel);

}  // namespace game
