#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/events/event.h"

namespace game {

// Pim's Bell Tour, as lessons use it while it runs.
class ITourLessons {
public:
    virtual ~ITourLessons() = default;

    engine::Event<> ProgressUpdated;

    virtual std::string CurrentStepID() const = 0;
    virtual void AddProgress(int points) = 0;
    // Sends the event's analytics action, together with the player's place on the road.
    virtual void SendAction(std::string_view action, std::string_view itemId) = 0;
};

// The shell wheel of Sandcastle Week, as lessons use it while it runs.
class ISandLessons {
public:
    virtual ~ISandLessons() = default;

    // Where the rare rewards lie on the wheel.
    virtual std::vector<int> RareRewards() const = 0;
    // Until this is reset, no spin stops at these indices. It may stop where a reward has been won already.
    virtual void OverrideExcludedIndices(std::vector<int> indices) = 0;
    virtual void ResetOverrideExcludedIndices() = 0;
};

// The sweet machine, as lessons use it while the event runs.
class ISweetsLessons {
public:
    virtual ~ISweetsLessons() = default;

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
    virtual ITourLessons* Tour() = 0;
    virtual ISandLessons* Sand() = 0;
    virtual ISweetsLessons* Sweets() = 0;
    // Its status is Active.
    virtual bool IsSandActive() const = 0;
};

}  // namespace game
