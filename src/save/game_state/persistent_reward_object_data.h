#pragma once

#include <vector>

#include "framework/rewards/reward_entry.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

// A reward object that lies on a level's map, or waits for the level to be loaded.
struct PersistentRewardObjectData {
    int Index = 0;
    std::vector<RewardEntry> Rewards;
    float X = 0;
    float Y = 0;
    RewardViewType ViewType = RewardViewType::Default;
    RECORD(PersistentRewardObjectData, Index, Rewards, X, Y, ViewType)
};

}  // namespace game
