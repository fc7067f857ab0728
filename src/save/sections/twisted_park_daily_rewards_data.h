/*
 * Stores the daily rewards of each area, whether they were collected and the time of the update.
 */
#pragma once

#include <vector>

#include "engine/time/date_time.h"
#include "framework/rewards/reward_entry.h"
#include "save/store/section_provider.h"

namespace game {

struct TwistedParkAreaRewards {
    int AreaIndex = 0;
    // Held by value, so only the fields of RewardEntry itself fit, not those of a derived reward.
    std::vector<RewardEntry> Rewards;
    RECORD(TwistedParkAreaRewards, AreaIndex, Rewards)
};

struct TwistedParkDailyRewardsData {
    std::vector<TwistedParkAreaRewards> AreaRewards;
    bool IsRewardCollected = false;
    engine::DateTime UpdateTime;
    RECORD(TwistedParkDailyRewardsData, AreaRewards, IsRewardCollected, UpdateTime)
};

class TwistedParkDailyRewardsDataProvider : public SectionProvider<TwistedParkDailyRewardsData, "Twisted_Daily"> {};

}  // namespace game
