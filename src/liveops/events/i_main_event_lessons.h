#pragma once

#include <string>
#include <string_view>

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

// What tutorials ask of the main events.
class IMainEventLessons {
public:
    virtual ~IMainEventLessons() = default;

    // Null while none runs.
    virtual IShowLessons* Show() = 0;
    // Its status is Active.
    virtual bool IsLotteryActive() const = 0;
};

}  // namespace game
