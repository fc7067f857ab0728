/*
 * Asks the platform for an identifier, with a time limit for each attempt and a pause between
 * attempts, and otherwise derives one from the device's id. A failed attempt comes back as an
 * unsuccessful result, whose message is collected for the log. The starter runs such a request and
 * publishes the outcome in its public fields.
 */
#include "services/device/application_identity.h"

#include "engine/device/device.h"
#include "engine/device/identity.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/tasks/first_of.h"
#include "engine/tasks/wait.h"
#include "support/server/request_signing.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kWithheldIdentifier = "00000000-0000-0000-0000-000000000000";

using Identifier = OperationResult<std::string>;

}  // namespace

Task<Identifier> ApplicationIdentity::RequestAsync(Options options) {
    std::vector<std::string> failures;
    for (int attempt = 0; attempt < options.RetryAttempts; ++attempt) {
        // The pause comes only between attempts: three attempts with an interval of 5 seconds
        // pause twice, and the default single attempt doesn't pause.
        if (attempt > 0) co_await RealSeconds(options.RetryInterval.TotalSeconds()).ThrowOn(options.Token);
        Identifier answer = co_await AskPlatform(options);
        if (answer.IsSuccess()) co_return answer;
        failures.push_back(answer.Message());
    }
    LogInfo(Format("Failed to request application identity after {0} attempts:\n{1}\n[{2}] was requested as fallback",
                   options.RetryAttempts, Join(failures, "\n"), "DeviceIdentity"));
    // Not the device's id itself, because that gives access to the player's backup.
    co_return Identifier(ToUuid(_device.Id()));
}

Task<Identifier> ApplicationIdentity::AskPlatform(Options options) {
    Task<std::string> request = _platform.Request();
    if (!request.IsFinished()) {
        // The result is the index of the task that ended first: 0 is the request, 1 the timer.
        Task<size_t> first =
            FirstOf(request, RealSeconds(options.Timeout.TotalSeconds()).ThrowOn(options.Token).AsTask());
        if (co_await first != 0) co_return Identifier({}, false, "the platform didn't answer in time");
    }
    std::string identifier = co_await request;
    if (identifier.empty() || Contains(identifier, kWithheldIdentifier))
        co_return Identifier({}, false, "the platform gives no identifier");
    co_return Identifier(std::move(identifier));
}

Task<> AppIdentifierStarter::Start() {
    co_await NextFrame();
    try {
        Identifier identifier = co_await _identity.RequestAsync();
        ProfileID = identifier.Result();
        IsSuccess = true;
        LogInfo("[AppID] Application Id : " + ProfileID);
    } catch (const TaskCancelled&) {
        // Rethrowing skips the last line of this method, so after a cancellation Initialized stays
        // false.
        throw;
    } catch (const std::exception& failure) {
        LogError(Format("[AppID] Something went wrong : {0}", failure.what()));
    }
    // Set last, and after a failure too, so whoever waits for it goes on and finds the other two
    // fields settled.
    Initialized = true;
}

}  // namespace game
