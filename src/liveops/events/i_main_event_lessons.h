#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"

namespace game {

// The show event, as lessons use it while it runs.
class IShowLessons {
public:
    virtual ~IShowLessons() = default;

    engine::Event<> ProgressUpdated;

    virtual std::string CurrentStepID() const = 0;
    virtual void AddProgress(int points) = 0;
    // Sends the event's analytics action, together with the player's place on the road.
    virtual void SendAction(std::string_view action, std::string_view itemId) = 0;
};

// The lottery, as lessons use it while it runs.
class ILotteryLessons {
public:
    virtual ~ILotteryLessons() = default;

    // Where the rare rewards lie on the wheel.
    virtual std::vector<int> RareRewards() const = 0;
    // Until this is reset, no spin stops at these indices. It may stop where a reward has been won already.
    virtual void OverrideExcludedIndices(std::vector<int> indices) = 0;
    virtual void ResetOverrideExcludedIndices() = 0;
};

// The luck event's machine, as lessons use it while the event runs.
class ILuckLessons {
public:
    virtual ~ILuckLessons() = default;

    // Every spin from now on shows these symbols on its first reels. An empty list ends that.
    virtual void OverrideUseResult(std::vector<std::string> symbols) = 0;
    virtual int Multiplier() const = 0;
    // Chooses the next multiplier that the player can pay; after the last one the first.
    virtual void SwitchMultiplier() = 0;
    // These two change the window: the first shows the chosen multiplier, the second allows spins to repeat while the
    // button is held.
    virtual void ShowMultiplier() = 0;
    virtual void AllowAutoSpins(bool isAllowed) = 0;
};

// What tutorials ask of the main events.
class IMainEventLessons {
public:
    virtual ~IMainEventLessons() = default;

    // Null while the event doesn't run.
    virtual IShowLessons* Show() = 0;
    virtual ILotteryLessons* Lottery() = 0;
    virtual ILuckLessons* Luck() = 0;
    // Its status is Active.
    virtual bool IsLotteryActive() const = 0;
};

}  // namespace game
