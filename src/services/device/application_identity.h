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

// The id under which the services outside know this installation.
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

    // The platform's identifier, or else one that is derived from the device's.
    engine::Task<OperationResult<std::string>> RequestAsync() { return RequestAsync(Options()); }
    engine::Task<OperationResult<std::string>> RequestAsync(Options options);

private:
    engine::Task<OperationResult<std::string>> AskPlatform(Options options);

    engine::IPlatformIdentity& _platform;
    engine::Device& _device;
};

// Asks once a run; the services outside wait for it.
class AppIdentifierStarter {
public:
    explicit AppIdentifierStarter(ApplicationIdentity& identity) : _identity(identity) {}

    bool Initialized = false;  // the request is over, however it went
    bool IsSuccess = false;
    std::string ProfileID;

    engine::Task<> Start();

private:
    ApplicationIdentity& _identity;
};

}  // namespace game
