/*
 * Runs the exchange with the server as one chain of tasks: log in, check the version, get the
 * configs, then settle which save to use. Initialize starts the chain and returns a task that
 * takes the first outcome to arrive: the chain's end, a failed step or a cancellation.
 * TryReconnect repeats only the connecting part while the chain stays suspended in the download,
 * which is then retried or ended through _download.
 */
#include "startup/network/initialization_service.h"

#include "net/channel/flow_grpc_client.h"
#include "net/channel/grpc_connection.h"
#include "net/facades/flow_update_service.h"
#include "net/log_in/i_authentication_service.h"
#include "startup/application_entry_analytics.h"
#include "startup/network/i_player_data_download_service.h"
#include "startup/network/i_player_profile_service.h"
#include "startup/network/save_preload_service.h"
#include "startup/network/save_versioning_service.h"

using namespace engine;

namespace game {
namespace {

// Runs a step that nobody awaits, and passes its failure on to the task that waits for the outcome.
Task<> FailingInto(TaskSource<InitializationResult> outcome, Task<> step) {
    try {
        co_await step;
    } catch (...) {
        // With the outcome already settled, the failure would be lost here, so it stays with this
        // step's own task.
        if (!outcome.TryFail(std::current_exception())) throw;
    }
}

}  // namespace

InitializationService::InitializationService(GrpcConnection& connection, IAuthenticationService& authentication,
                                             FlowGrpcClient& client, IPlayerDataDownloadService& download,
                                             IPlayerProfileService& profile, SavePreloadService& preload,
                                             SaveVersioningService& versioning, ApplicationEntryAnalytics& analytics)
    : _connection(connection),
      _authentication(authentication),
      _client(client),
      _download(download),
      _profile(profile),
      _preload(preload),
      _versioning(versioning),
      _analytics(analytics) {}

Task<InitializationResult> InitializationService::Initialize() {
    _outcome.emplace();
    FailingInto(*_outcome, RunFlow()).Forget();
    return _outcome->Task();
}

void InitializationService::TryReconnect() {
    // A second quick tap would interrupt the log-in of the first, and the download would continue without a log-in.
    if (!_reconnection.IsFinished()) return;
    // Counted before TryConnect runs, which takes a count above 0 to mean that a download may be
    // waiting for a retry.
    ++_result.ReconnectionCount;
    // Needs an earlier Initialize: value() throws while there is no outcome.
    _reconnection = FailingInto(_outcome.value(), TryConnect());
}

void InitializationService::CancelDownload() {
    // Cancelled first, so that RunFlow, once the ended download lets it go on, finds the outcome
    // settled and its TrySet changes nothing.
    if (_outcome) _outcome->TryCancel();
    _download.CancelDownload();
}

Task<> InitializationService::RunFlow() {
    co_await TryConnect();
    if (!IsRefused()) {
        PlayerDataDownloadResponse download = co_await _download.Download();
        _analytics.SendLoadingStep(LoadingStep::ProfileDataReceived);
        // A version refused during a reconnection also ends up here, as a cancelled download, and
        // leaves the save alone. The outcome still carries the refusal.
        if (download.IsSuccess) co_await PrepareSave();
    }
    _outcome->TrySet(_result);
}

Task<> InitializationService::PrepareSave() {
    if (_result.LogInSuccess) {
        co_await _profile.LoadPlayerProfile();
        _analytics.SendLoadingStep(LoadingStep::SaveDataReceived);
    }
    // Comes before the choice of a save, so that a preloaded save already counts as the local one
    // there.
    co_await _preload.TryPreloadSave();
    if (_result.LogInSuccess) {
        co_await _versioning.ChooseLocalOrServerSave();
    } else {
        _versioning.GoOnWithoutServer();
    }
}

Task<> InitializationService::TryConnect() {
    _connection.OpenChannel();
    _result.LogInSuccess = co_await _authentication.TryLogIn();
    _analytics.SendLoadingStep(LoadingStep::LoggedIn);
    if (_result.LogInSuccess)
        _result.VersionValidation = co_await _client.GetService<IFlowUpdateService>().CheckVersion();
    _analytics.SendLoadingStep(LoadingStep::VersionValidated);
    if (IsRefused()) {
        // Matters after a reconnection, when RunFlow is waiting for the download. At the first
        // connection none has begun, and RunFlow skips it.
        _download.CancelDownload();
    } else if (_result.ReconnectionCount > 0) {
        _download.RetryDownload();
    }
}

}  // namespace game
