#pragma once

#include <string>

#include "engine/device/answer.h"
#include "engine/tasks/task.h"

namespace engine {

// The operating system's identifier of this application on this device.
class IPlatformIdentity {
public:
    virtual ~IPlatformIdentity() = default;
    // Empty where the system has no identifier. The answer may never come.
    virtual Task<std::string> Request() = 0;
};

// A desktop has no identifier, but one can be simulated.
class LocalIdentity : public IPlatformIdentity {
public:
    Answer<std::string> Identifier{""};

    Task<std::string> Request() override { return Identifier.Ask(); }
};

}  // namespace engine
