#include "startup/network/initialization_service.h"

#include "net/i_player_profile_service.h"
#include "startup/application_entry_analytics.h"
#include "startup/network/i_player_data_download_service.h"

using namespace engine;

namespace game {
namespace {

// A step that runs beside the one who waits for the outcome: its failure must reach him.
Task<> FailingInto(TaskSource<InitializationResult> outcome, Task<> step) {
    try {
        co_await step;
    } catch (...) {
        if (!outcome.TryFail(std::current_exception())) throw;
    }
}

}  // namespace

InitializationService::InitializationService(IGrpcConnection& connection, IAuthenticationService& authentication,
                                             IFlowUpdateService& updates, IPlayerDataDownloadService& download,
                                             IPlayerProfileService& profile, ISaveChoice& saveChoice,
                                             ApplicationEntryAnalytics& analytics)
    : _connection(connection),
      _authentication(authentication),
      _updates(updates),
      _download(download),
      _profile(profile),
      _saveChoice(saveChoice),
      _analytics(analytics) {}

Task<InitializationResult> InitializationService::Initialize() {
    _outcome.emplace();
    FailingInto(*_outcome, RunFlow()).Forget();
    return _outcome->Task();
}

void InitializationService::TryReconnect() {
    ++_result.ReconnectionCount;
    FailingInto(_outcome.value(), TryConnect()).Forget();
}

void InitializationService::CancelDownload() {
    if (_outcome) _outcome->TryCancel();
    _download.CancelDownload();
}

Task<> InitializationService::RunFlow() {
    co_await TryConnect();
    if (!IsRefused()) {
        PlayerDataDownloadResponse download = co_await _download.Download();
        _analytics.SendLoadingStep(LoadingStep::ProfileDataReceived);
        if (download.IsSuccess && _result.LogInSuccess) {
            co_await _profile.LoadPlayerProfile();
            _analytics.SendLoadingStep(LoadingStep::SaveDataReceived);
            co_await _saveChoice.TryPreloadSave();
            co_await _saveChoice.ChooseLocalOrServerSave();
        } else if (download.IsSuccess) {
            co_await _saveChoice.TryPreloadSave();
        }
    }
    _outcome->TrySet(_result);
}

Task<> InitializationService::TryConnect() {
    _connection.OpenChannel();
    _result.LogInSuccess = co_await _authentication.TryLogIn();
    _analytics.SendLoadingStep(LoadingStep::LoggedIn);
    if (_result.LogInSuccess) _result.VersionValidation = co_await _updates.CheckVersion();
    _analytics.SendLoadingStep(LoadingStep::VersionValidated);
    if (IsRefused()) {
        _download.CancelDownload();
    } else if (_result.ReconnectionCount > 0) {
        _download.RetryDownload();
    }
}

}  // namespace game
