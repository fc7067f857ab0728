/*
 * Uploads the collected log and the current save as one request, on demand or after an error. Both
 * public methods turn the log into text and pass it to SendLogs, which checks the log-in and the
 * save before it calls the server. Uploads after errors are held back by two cooldowns, which rest
 * on the time of the last one and a list of recent texts.
 */
#include "net/logs/flow_app_log_service.h"

#include "engine/loop/frame_loop.h"
#include "engine/records/define.h"
#include "engine/text/utf8.h"
#include "net/log_in/i_authentication_service.h"
#include "net/logs/app_logs_settings.h"
#include "save/store/i_save_data_repository.h"
#include "support/server/connection_exception.h"

DEFINE_RECORD(game::AppLogsSettings)

namespace game {

using namespace engine;

FlowAppLogService::FlowAppLogService(AppLogServiceClient serviceClient,
                                     INetworkErrorHandlerProvider& networkErrorHandlerProvider, ILogger& logger,
                                     IClientConfig& config, IMetadataProvider& metadata,
                                     ISaveDataRepository& dataRepository, AppLogsSettings& appLogsSettings,
                                     IAuthenticationService& authentication)
    : GrpcService(std::move(serviceClient), networkErrorHandlerProvider, logger, config, metadata),
      _dataRepository(dataRepository),
      _appLogsSettings(appLogsSettings),
      _authentication(authentication) {}

void FlowAppLogService::OnDispose() {
    GrpcService::OnDispose();
    _logs.Dispose();
}

Task<> FlowAppLogService::SendLogsForDebug(std::string details, bool sendLogs, bool sendWarnings, bool sendErrors) {
    // Each true switch contributes its flag: logs and errors without warnings give 4 | 0 | 1 = 5.
    // With all three off the log part is empty, but the details and the save are still sent.
    int types = sendLogs * AppLogsCollector::Log | sendWarnings * AppLogsCollector::Warning |
                sendErrors * AppLogsCollector::Error;
    return SendLogs(std::move(details), _logs.ToString(types), DtoSave::Request::LogType::Debug);
}

// With cooldowns of 5 and 60 seconds, and text A sent at 100: a new text B is dropped at 103 and
// sent at 106. A is dropped at 130, as its entry is only 30 seconds old. At 161 that entry has
// expired, so A counts as new and needs just 5 seconds since B.
Task<> FlowAppLogService::SendLogsOnError(std::string details, bool tryAgainOnFailed) {
    double now = FrameLoop::Current().Clock().UnscaledTime;
    float longest = _appLogsSettings.ErrorSendCooldownMax();
    // What stays in the list was sent within the longer cooldown, so finding the text there is
    // enough to call it repeated.
    std::erase_if(_lastErrors, [&](const SentError& error) { return now - error.Time > longest; });
    bool isRepeated = std::ranges::count(_lastErrors, details, &SentError::Text) > 0;
    float cooldown = isRepeated ? longest : _appLogsSettings.ErrorSendCooldownMin();
    if (now - _lastErrorSendTime <= cooldown) co_return;

    // Noted before the upload is awaited, so errors that arrive meanwhile are measured against
    // this one. A failed upload uses up the cooldown too.
    _lastErrorSendTime = now;
    _lastErrors.push_back({now, details});
    try {
        co_await SendLogs(details, _logs.ToString(), DtoSave::Request::LogType::Error);
        co_return;
    } catch (const std::runtime_error&) {
        if (!tryAgainOnFailed) co_return;
    }
    _lastErrorSendTime += cooldown;
    co_await SendLogsOnError(details, false);
}

Task<> FlowAppLogService::SendLogs(std::string details, std::string appLogs, DtoSave::Request::LogType type) {
    // Both checks throw before anything is sent.
    if (!_authentication.IsLoggedIn()) throw ConnectionException("logs are uploaded only after a log-in");
    if (_dataRepository.Data().empty()) throw ConnectionException("there is no save yet to upload with the log");
    // A server refuses the whole message for a single invalid character, and a damaged save is what it needs most.
    DtoSave::Request request{type, WithValidUtf8(_dataRepository.Data()),
                             WithValidUtf8("Details:\n" + details + "\n\nLogs:\n" + appLogs)};
    co_await Execute(std::move(request), ServiceClient.SaveAsync);
}

}  // namespace game
