#pragma once

#include "framework/rewards/reward_entry.h"

namespace game {

class RewardProcessor {
public:
    // Resolves every placeholder id in place.
    RewardEntries& PreProcessRewards(RewardEntries& rewards);
};

}  // namespace game
