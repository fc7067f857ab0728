#pragma once

namespace game {

class BaseLiveOpsProcessor;

// Tell the player that an event's extra time has begun.
class ILastChanceWindows {
public:
    virtual ~ILastChanceWindows() = default;
    virtual void ShowLiveOpsLastChancePopup(const BaseLiveOpsProcessor& event) = 0;
    virtual void ShowParkHealingLastChancePopup(const BaseLiveOpsProcessor& event) = 0;
};

}  // namespace game
