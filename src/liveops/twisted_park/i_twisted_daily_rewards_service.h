#pragma once

#include <memory>
#include <vector>

#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"

namespace game {

struct RewardObject;
struct TwistedParkDailyRewardsConfig;

// A healed park gives a gift each day. Which one it is depends on the area that was healed last.
class ITwistedDailyRewardsService {
public:
    virtual ~ITwistedDailyRewardsService() = default;

    // The gifts for all areas, in config order.
    virtual const std::vector<const TwistedParkDailyRewardsConfig*>& Configs() const = 0;
    int AreaCount() const { return static_cast<int>(Configs().size()); }

    virtual bool CanCollectReward() const = 0;
    // The board items that were granted since the park's window opened; null when there are none.
    virtual const std::shared_ptr<game::RewardObject>& RewardObject() const = 0;
    virtual void SetRewardObject(std::shared_ptr<game::RewardObject> items) = 0;
    void ResetRewardObject() { SetRewardObject(nullptr); }

    // Works only while CanCollectReward is true. Returns what was granted.
    virtual engine::Task<RewardEntries> TakeRewards() = 0;
    // Call this when a new day begins.
    virtual void ResetRewards() = 0;
    // The next gift of that area. It is drawn once, and then stays the same until the player takes it.
    virtual RewardEntries GetRewards(int areaIndex) = 0;
};

}  // namespace game
