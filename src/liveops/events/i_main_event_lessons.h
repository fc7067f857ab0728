#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"

namespace game {

// The show event, while it runs.
class IShowLessons {
public:
    virtual ~IShowLessons() = default;

    engine::Event<> ProgressUpdated;

    virtual std::string CurrentStepID() const = 0;
    virtual void AddProgress(int points) = 0;
    // The event's analytics action, with where the player stands in it.
    virtual void SendAction(std::string_view action, std::string_view itemId) = 0;
};

// The lottery, while it runs.
class ILotteryLessons {
public:
    virtual ~ILotteryLessons() = default;

    // The positions on its wheel.
    virtual std::vector<int> RareRewards() const = 0;
    // No spin lands there until the reset, but it may on what is off the wheel already.
    virtual void OverrideExcludedIndices(std::vector<int> indices) = 0;
    virtual void ResetOverrideExcludedIndices() = 0;
};

// The luck event's machine, while the event runs.
class ILuckLessons {
public:
    virtual ~ILuckLessons() = default;

    // What the first reels of every spin show from now on, in their order. No symbols end it.
    virtual void OverrideUseResult(std::vector<std::string> symbols) = 0;
    virtual int Multiplier() const = 0;
    // To the next one that the player can pay; after the last comes the first.
    virtual void SwitchMultiplier() = 0;
    // These two are for its window: what it shows of the multiplier, and whether a held button spins on and on.
    virtual void ShowMultiplier() = 0;
    virtual void AllowAutoSpins(bool isAllowed) = 0;
};

// What tutorials ask of the main events.
class IMainEventLessons {
public:
    virtual ~IMainEventLessons() = default;

    // Null while none runs.
    virtual IShowLessons* Show() = 0;
    virtual ILotteryLessons* Lottery() = 0;
    virtual ILuckLessons* Luck() = 0;
    // Its status is Active.
    virtual bool IsLotteryActive() const = 0;
};

}  // namespace game
