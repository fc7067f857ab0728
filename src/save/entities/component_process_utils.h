#pragma once

#include <string>
#include <vector>

namespace game {

struct IHasResourcesCost;
struct RandomRewardUnitConfig;

// Both append to the component's RequiredResources.

// The costs of one level from a config's two columns, whose cells read "Soft, Wands" and "100, 2".
void UpdateResourcesCost(IHasResourcesCost& component, const std::vector<std::string>& resourceIds,
                         const std::vector<std::string>& resourceValues, int currentLevel);
// A drawn number of the config's items, each with a drawn amount.
void CalculateRandomRewards(IHasResourcesCost& component, const RandomRewardUnitConfig& config);

}  // namespace game
