#pragma once

namespace game {

class IConfigManager;
class RewardProcessor;
struct AirShipRewardUnitSet;
struct RewardsGroupItemData;

// What an airship may bring from this set, best draws first, and how likely each thing is.
RewardsGroupItemData DescribeSet(const AirShipRewardUnitSet& set, RewardProcessor& rewards,
                                 const IConfigManager& configs);

}  // namespace game
