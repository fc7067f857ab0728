#include "liveops/islands/areas/live_ops_island_area_lockers_handler.h"

#include "liveops/islands/island_rewards.h"

namespace game {

void LiveOpsIslandAreaLockersHandler::CompleteAreaLocker(const LiveOpsIslandRewardConfig& reward) {
    PayIslandReward(reward, "island_totem", _liveOpsId, RewardObject, _game);
}

}  // namespace game
