#pragma once

#include <memory>
#include <string>

#include "framework/rewards/reward_entry.h"

namespace game {

struct RewardObject;

// The best scores over all runs of the recurring events, each under its key.
class IRecordService {
public:
    struct GiveRewardResult {
        bool IsRecordBroken = false;
        bool HasReward = false;
        RewardEntries Rewards = {};
    };

    virtual ~IRecordService() = default;

    // The board items of the last reward. Whoever shows the reward takes them from here.
    std::shared_ptr<game::RewardObject> RewardObject;

    // The best score, including that of the present run.
    virtual int LoadRecord(std::string_view recordKey) const = 0;
    virtual void UpdateRecord(const std::string& recordKey, int currentRecord) = 0;
    // Called at the end of a run. If its score is the best so far, it is stored and rewarded. The next run starts from
    // 0.
    virtual GiveRewardResult TryGetRewardIfRecordBroken(const std::string& recordKey) = 0;
};

}  // namespace game
