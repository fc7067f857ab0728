#pragma once

#include <string>

#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "engine/time/time_span.h"
#include "support/operations/operation_result.h"

namespace engine {
class Device;
class IPlatformIdentity;
}  // namespace engine

namespace game {

// The id of this installation for external services.
class ApplicationIdentity {
public:
    struct Options {
        engine::TimeSpan Timeout = engine::TimeSpan::FromSeconds(5);
        engine::CancelToken Token = {};
        engine::TimeSpan RetryInterval = engine::TimeSpan::FromSeconds(5);
        int RetryAttempts = 1;
    };

    ApplicationIdentity(engine::IPlatformIdentity& platform, engine::Device& device)
        : _platform(platform), _device(device) {}

    // The identifier that the platform gives, or else one that is calculated from the device's id.
    engine::Task<OperationResult<std::string>> RequestAsync() { return RequestAsync(Options()); }
    engine::Task<OperationResult<std::string>> RequestAsync(Options options);

private:
    engine::Task<OperationResult<std::string>> AskPlatform(Options options);

    engine::IPlatformIdentity& _platform;
    engine::Device& _device;
};

// Requests the id once in each run. External services wait for it.
class AppIdentifierStarter {
public:
    explicit AppIdentifierStarter(ApplicationIdentity& identity) : _identity(identity) {}

    bool Initialized = false;  // the request has ended, successfully or not
    bool IsSuccess = false;
    std::string ProfileID;

    engine::Task<> Start();

private:
    ApplicationIdentity& _identity;
};

}  // namespace game
