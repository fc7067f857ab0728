#pragma once

#include <string>

#include "framework/rewards/reward_entry.h"

namespace game {

class MiniLiveOpsProcessor;

// What a mini event shows without being asked.
class IMiniLiveOpsPresenter {
public:
    virtual ~IMiniLiveOpsPresenter() = default;
    virtual void QueueWindow(const MiniLiveOpsProcessor& event) = 0;
    // The points fly to the event's button.
    virtual void ShowPoints(const MiniLiveOpsProcessor& event, int points) = 0;
    // Called right after the rewards were granted.
    virtual void ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) = 0;
};

}  // namespace game
