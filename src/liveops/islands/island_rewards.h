#pragma once

#include <memory>
#include <string>

namespace game {

struct LiveOpsIslandContext;
struct LiveOpsIslandRewardConfig;
struct RewardObject;

// Pays the reward. Its board items are collected in "items" until a window shows them.
void PayIslandReward(const LiveOpsIslandRewardConfig& reward, const char* action, const std::string& source,
                     std::shared_ptr<RewardObject>& items, LiveOpsIslandContext& game);

}  // namespace game
