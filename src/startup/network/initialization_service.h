#pragma once

#include <optional>

#include "engine/tasks/task.h"
#include "net/facades/validation_result.h"

namespace game {

class ApplicationEntryAnalytics;
class FlowGrpcClient;
class GrpcConnection;
class IAuthenticationService;
class IPlayerDataDownloadService;
class IPlayerProfileService;
class SavePreloadService;
class SaveVersioningService;

struct InitializationResult {
    bool LogInSuccess = false;
    ValidationResult VersionValidation = ValidationResult::Ok;  // checked only after a log-in
    int ReconnectionCount = 0;
};

// All communication with the meta server at a start. Without a server, the game starts with the data on the device.
class InitializationService {
public:
    InitializationService(GrpcConnection& connection, IAuthenticationService& authentication, FlowGrpcClient& client,
                          IPlayerDataDownloadService& download, IPlayerProfileService& profile,
                          SavePreloadService& preload, SaveVersioningService& versioning,
                          ApplicationEntryAnalytics& analytics);

    // Fails when any of its steps fails. CancelDownload cancels it.
    engine::Task<InitializationResult> Initialize();
    bool IsVersionValidationPassed() const { return _result.VersionValidation == ValidationResult::Ok; }

    // Retry and Back of the network-error window.
    void TryReconnect();
    void CancelDownload();

private:
    engine::Task<> RunFlow();
    engine::Task<> TryConnect();
    engine::Task<> PrepareSave();
    bool IsRefused() const { return _result.LogInSuccess && !IsVersionValidationPassed(); }

    GrpcConnection& _connection;
    IAuthenticationService& _authentication;
    FlowGrpcClient& _client;
    IPlayerDataDownloadService& _download;
    IPlayerProfileService& _profile;
    SavePreloadService& _preload;
    SaveVersioningService& _versioning;
    ApplicationEntryAnalytics& _analytics;
    InitializationResult _result;
    engine::Task<> _reconnection = engine::DoneTask();
    std::optional<engine::TaskSource<InitializationResult>> _outcome;
};

}  // namespace game
