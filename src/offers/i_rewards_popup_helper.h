#pragma once

namespace game {

// The queue of the reward windows.
class IRewardsPopupHelper {
public:
    virtual ~IRewardsPopupHelper() = default;
    // Whether no reward window is open or waits.
    virtual bool IsQueueEmpty() const = 0;
};

}  // namespace game
