#pragma once

#include <memory>
#include <vector>

#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"

namespace game {

struct RewardObject;
struct TwistedParkDailyRewardsConfig;

// A healed park has a gift for each day: that of the area that was healed last.
class ITwistedDailyRewardsService {
public:
    virtual ~ITwistedDailyRewardsService() = default;

    // The tables of all areas, in config order.
    virtual const std::vector<const TwistedParkDailyRewardsConfig*>& Configs() const = 0;
    int AreaCount() const { return static_cast<int>(Configs().size()); }

    virtual bool CanCollectReward() const = 0;
    // The board items granted since the park's window opened; null before the first.
    virtual const std::shared_ptr<game::RewardObject>& RewardObject() const = 0;
    virtual void SetRewardObject(std::shared_ptr<game::RewardObject> items) = 0;
    void ResetRewardObject() { SetRewardObject(nullptr); }

    // Only while CanCollectReward. Yields what was granted.
    virtual engine::Task<RewardEntries> TakeRewards() = 0;
    // A new day.
    virtual void ResetRewards() = 0;
    // What the next gift of that area holds: rolled once, and kept until it is taken.
    virtual RewardEntries GetRewards(int areaIndex) = 0;
};

}  // namespace game
