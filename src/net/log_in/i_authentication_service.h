#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class IAuthenticationService {
public:
    virtual ~IAuthenticationService() = default;
    // The identity for the log-in, not the server's id of the profile.
    virtual std::string ProfileId() const = 0;
    virtual engine::Task<bool> TryLogIn() = 0;
    // Whether the last log-in has succeeded.
    virtual bool IsLoggedIn() const = 0;
};

}  // namespace game
