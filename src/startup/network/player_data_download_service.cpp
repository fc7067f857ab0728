/*
 * Gets the config records for this run from the server, the cache or the shipped file. Download
 * loads the shipped config first, since the other two sources build on it, and then waits on
 * _response. Each Attempt tries to settle that response; RetryDownload starts another one, and
 * CancelDownload settles it as failed. The player id changes along with the source, so other
 * services can tell which one was used.
 */
#include "startup/network/player_data_download_service.h"

#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "framework/assets/i_assets_factory.h"
#include "framework/utils/class_name.h"
#include "net/calls/grpc_network_observer.h"
#include "net/channel/flow_grpc_client.h"
#include "net/configs/flow_config_service.h"
#include "net/log_in/server_profile_info.h"
#include "startup/network/data_download_settings.h"
#include "support/server/connection_exception.h"

DEFINE_RECORD(game::DataDownloadSettings)

using namespace engine;

namespace game {
namespace {

// Stays silent for a missing connection and for network errors other than a ban, which are
// expected when playing offline.
void LogUnlessOffline(const std::exception& failure) {
    if (dynamic_cast<const ConnectionException*>(&failure)) return;
    auto* network = dynamic_cast<const NetworkException*>(&failure);
    if (network && network->Error != NetworkError::kBanned) return;
    LogError(
        Format("Config download exception: {0} {1}: {2}", ShortClassName(typeid(failure)), "Game", failure.what()));
}

}  // namespace

PlayerDataDownloadService::PlayerDataDownloadService(DataDownloadSettings& settings, IAssetsFactory& assets,
                                                     FlowGrpcClient& client, ServerProfileInfo& profile,
                                                     GrpcNetworkObserver& networkObserver)
    : _settings(settings), _assets(assets), _client(client), _profile(profile), _networkObserver(networkObserver) {}

Task<PlayerDataDownloadResponse> PlayerDataDownloadService::Download() {
    std::optional<std::string> blob = co_await _assets.LoadFile(kConfigBlobPath, ".bin");
    if (!blob) throw DataError(kConfigBlobPath, "the game's configuration is missing");
    _shipped = SerializableBinaryConfig(std::move(*blob));
    // The channel has to be opened before this call, or the run keeps to the shipped config.
    if (!_settings.DownloadConfigsOnMapLoading || !_client.HasChannel()) {
        _playerId = kLocalPlayerID;
        _configs = co_await _shipped.GetContent();
        co_return PlayerDataDownloadResponse{true, _configs};
    }
    // Created before RetryDownload, which makes the first attempt too and does nothing without an
    // unfinished response.
    Task<PlayerDataDownloadResponse> response = _response.emplace().Task();
    RetryDownload();
    co_return co_await response;
}

void PlayerDataDownloadService::RetryDownload() {
    if (_response && !_response->IsFinished()) Attempt(*_response).Forget();
}

void PlayerDataDownloadService::CancelDownload() {
    if (_response) _response->TrySet(PlayerDataDownloadResponse{false, {}, "Canceled"});
}

Task<> PlayerDataDownloadService::Attempt(TaskSource<PlayerDataDownloadResponse> response) {
    // Puts off even an immediate failure to a later frame, so PlayerMustChoose isn't raised from
    // within RetryDownload.
    co_await NextFrame();
    try {
        _configs = co_await FromServer();
        response.TrySet(PlayerDataDownloadResponse{true, _configs});
        co_return;
    } catch (const TaskCancelled&) {
        // A cancelled task isn't a failed download: it is neither logged nor answered from the
        // cache.
        throw;
    } catch (const std::exception& failure) {
        LogUnlessOffline(failure);
    }
    // Leaves the response open, so Download keeps waiting until RetryDownload or CancelDownload is
    // called.
    if (_settings.RetryConfigDownload) co_return PlayerMustChoose();
    try {
        // Replaces the server's id, which FromServer may have set before its request failed.
        _playerId = kNoConnectionPlayerID;
        _configs = co_await _client.GetService<IFlowConfigService>().GetCached(_shipped);
        response.TrySet(PlayerDataDownloadResponse{true, _configs});
    } catch (...) {
        response.TryFail(std::current_exception());
    }
}

Task<ConfigRecords> PlayerDataDownloadService::FromServer() {
    // This function isn't a coroutine, so the exception leaves the call directly, inside the try
    // block of Attempt.
    if (_networkObserver.Status() != GrpcNetworkStatus::ChannelOpen) throw ConnectionException();
    LogInfo("Downloaded data from player " + _profile.ProfileId);
    _playerId = _profile.ProfileId;
    std::vector<std::string> groups;
    for (const auto& [test, group] : _profile.AbGroups) groups.push_back(group);
    return _client.GetService<IFlowConfigService>().Get(_shipped, std::move(groups));
}

}  // namespace game
