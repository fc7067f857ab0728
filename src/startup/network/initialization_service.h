#pragma once

#include <optional>

#include "engine/tasks/task.h"
#include "net/meta_server.h"

namespace game {

class ApplicationEntryAnalytics;
class IPlayerDataDownloadService;
class IPlayerProfileService;

struct InitializationResult {
    bool LogInSuccess = false;
    ValidationResult VersionValidation = ValidationResult::Ok;  // checked only after a log-in
    int ReconnectionCount = 0;
};

// The whole conversation with the meta server at a start. Without a server it goes on with what the device has.
class InitializationService {
public:
    InitializationService(IGrpcConnection& connection, IAuthenticationService& authentication,
                          IFlowUpdateService& updates, IPlayerDataDownloadService& download,
                          IPlayerProfileService& profile, ISaveChoice& saveChoice,
                          ApplicationEntryAnalytics& analytics);

    // Fails with whatever fails in the flow; cancelled by CancelDownload.
    engine::Task<InitializationResult> Initialize();
    bool IsVersionValidationPassed() const { return _result.VersionValidation == ValidationResult::Ok; }

    // Retry and Back of the network-error window.
    void TryReconnect();
    void CancelDownload();

private:
    engine::Task<> RunFlow();
    engine::Task<> TryConnect();
    bool IsRefused() const { return _result.LogInSuccess && !IsVersionValidationPassed(); }

    IGrpcConnection& _connection;
    IAuthenticationService& _authentication;
    IFlowUpdateService& _updates;
    IPlayerDataDownloadService& _download;
    IPlayerProfileService& _profile;
    ISaveChoice& _saveChoice;
    ApplicationEntryAnalytics& _analytics;
    InitializationResult _result;
    std::optional<engine::TaskSource<InitializationResult>> _outcome;
};

}  // namespace game
