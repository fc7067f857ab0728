#pragma once

#include <memory>
#include <string>

namespace game {

struct LiveOpsIslandContext;
struct LiveOpsIslandRewardConfig;
struct RewardObject;

// Pays it. What belongs on the board waits in the object until a window hands it out.
void PayIslandReward(const LiveOpsIslandRewardConfig& reward, const char* action, const std::string& source,
                     std::shared_ptr<RewardObject>& items, LiveOpsIslandContext& game);

}  // namespace game
