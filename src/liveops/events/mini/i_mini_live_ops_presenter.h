#pragma once

#include <string>

#include "framework/rewards/reward_entry.h"

namespace game {

class MiniLiveOpsProcessor;

// What a mini event shows by itself.
class IMiniLiveOpsPresenter {
public:
    virtual ~IMiniLiveOpsPresenter() = default;
    virtual void QueueWindow(const MiniLiveOpsProcessor& event) = 0;
    // They fly to the event's button.
    virtual void ShowPoints(const MiniLiveOpsProcessor& event, int points) = 0;
    // Right after their grant.
    virtual void ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) = 0;
};

}  // namespace game
