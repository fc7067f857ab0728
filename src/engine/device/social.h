#pragma once

#include <string>

#include "engine/events/event.h"
#include "engine/tasks/task.h"

namespace engine {

// The platform's social network.
class ISocialKit {
public:
    virtual ~ISocialKit() = default;

    // Raised with false when a screen of the network covers the game, with true when it is gone.
    Event<bool> GameShown;

    virtual Task<> Start() = 0;
    virtual std::string ApplicationId() const = 0;
    virtual bool IsLoggedIn() const = 0;
};

// Nobody is ever logged in.
class LocalSocialKit : public ISocialKit {
public:
    int TimesStarted = 0;

    Task<> Start() override {
        ++TimesStarted;
        return DoneTask();
    }
    std::string ApplicationId() const override { return "local"; }
    bool IsLoggedIn() const override { return false; }
};

}  // namespace engine
