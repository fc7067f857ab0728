#pragma once

namespace game {

// Tell the player that an event's extra time has begun.
class ILastChanceWindows {
public:
    virtual ~ILastChanceWindows() = default;
    virtual void ShowLiveOpsLastChancePopup() = 0;
    virtual void ShowParkHealingLastChancePopup() = 0;
};

}  // namespace game
