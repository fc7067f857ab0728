#pragma once

namespace game {

// The reward windows' own queue.
class IRewardsPopupHelper {
public:
    virtual ~IRewardsPopupHelper() = default;
    // None is shown, and none waits.
    virtual bool IsQueueEmpty() const = 0;
};

}  // namespace game
