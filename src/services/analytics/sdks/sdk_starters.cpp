/*
 * Sets up and starts the platform's report channels and the social kit. The event and app
 * analytics wait for the installation's id, but also go on without it if getting it has failed.
 * SdkRoot starts the attribution channel and then waits for the social kit.
 */
#include "services/analytics/sdks/sdk_starters.h"

#include "engine/device/reports.h"
#include "engine/device/social.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "services/device/application_identity.h"
#include "services/device/sdk_settings.h"

namespace game {

using namespace engine;

Task<> EventAnalyticsStarter::Start() {
    // The reference is used again after the wait below, so the settings must stay at the same
    // address until then.
    IReports::Settings& setup = _reports.Setup(ReportChannel::Events);
    setup.Key = _settings.devKey;
    setup.TracksLocation = _settings.trackLocation;
    setup.SessionTimeout = _settings.sessionTimeout;
    co_await Until([this] { return _appIdentifier.Initialized; });
    // Must come before Start, so that the channel starts with the user id if there is one.
    if (_appIdentifier.IsSuccess) setup.UserId = _appIdentifier.ProfileID;
    _reports.Start(ReportChannel::Events);
}

Task<> AppAnalyticsInitializer::Start() {
    co_await NextFrame();
    // Any status but 0 ends the start: neither this channel nor the crash reports are started, and
    // IsActive stays false.
    if (int status = co_await _reports.CheckDependencies(ReportChannel::AppAnalytics); status != 0) {
        LogError(Format("The app analytics can't run here: their dependencies have the status {0}", status));
        co_return;
    }
    LogInfo("The app analytics are initialised");
    _reports.Start(ReportChannel::AppAnalytics);
    _reports.Setup(ReportChannel::Crashes).AreExceptionsFatal = true;
    _reports.Start(ReportChannel::Crashes);
    co_await Until([this] { return _appIdentifier.Initialized; });
    if (_appIdentifier.IsSuccess) _reports.Setup(ReportChannel::AppAnalytics).UserId = _appIdentifier.ProfileID;
    // Set last, so the events that wait for IsActive are sent after the user id.
    _isActive = true;
}

Task<bool> SocialSdkService::Init() {
    if (!_initialization) {
        // Must exist before Start runs, because Start completes it, and because a further Init
        // during the start must find it.
        _initialization.emplace();
        Start().Forget();
    }
    return _initialization->Task();
}

Task<> SocialSdkService::Start() {
    _kit.GameShown.Add(*this, [](bool isShown) { LogInfo(Format("[SDK] The game is shown: {0}", isShown)); });
    co_await _kit.Start();
    _initialization->TrySet(true);
    LogInfo(Format("[SDK] Initialised with the application id {0}; logged in: {1}", _kit.ApplicationId(),
                   _kit.IsLoggedIn()));
}

Task<> SdkRoot::Start() {
    _reports.Start(ReportChannel::Attribution);
    co_await Social.Init();
}

}  // namespace game
