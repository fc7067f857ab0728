#include "startup/network/player_data_download_service.h"

#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "framework/assets/i_assets_factory.h"
#include "framework/utils/class_name.h"
#include "net/meta_server.h"
#include "startup/network/data_download_settings.h"
#include "support/server/connection_exception.h"

DEFINE_RECORD(game::DataDownloadSettings)

using namespace engine;

namespace game {

PlayerDataDownloadService::PlayerDataDownloadService(DataDownloadSettings& settings, IAssetsFactory& assets,
                                                     IFlowConfigService& configService, ServerProfileInfo& profile,
                                                     IGrpcConnection& connection)
    : _settings(settings), _assets(assets), _configService(configService), _profile(profile), _connection(connection) {}

Task<PlayerDataDownloadResponse> PlayerDataDownloadService::Download() {
    std::optional<std::string> blob = co_await _assets.LoadFile(kConfigBlobPath, ".bin");
    if (!blob) throw DataError(kConfigBlobPath, "the game's configuration is missing");
    _shipped = SerializableBinaryConfig(std::move(*blob));
    if (!_settings.DownloadConfigsOnMapLoading) {
        _playerId = kLocalPlayerID;
        _configs = co_await _shipped.GetContent();
        co_return PlayerDataDownloadResponse{true, _configs};
    }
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
    co_await NextFrame();
    try {
        _configs = co_await FromServer();
        response.TrySet(PlayerDataDownloadResponse{true, _configs});
        co_return;
    } catch (const ConnectionException&) {
        // Playing offline is nothing to log.
    } catch (const TaskCancelled&) {
        throw;
    } catch (const std::exception& failure) {
        LogError(
            Format("Config download exception: {0} {1}: {2}", ShortClassName(typeid(failure)), "Game", failure.what()));
    }
    if (_settings.RetryConfigDownload) co_return PlayerMustChoose();
    try {
        _playerId = kNoConnectionPlayerID;
        _configs = co_await _configService.GetCached(_shipped);
        response.TrySet(PlayerDataDownloadResponse{true, _configs});
    } catch (...) {
        response.TryFail(std::current_exception());
    }
}

Task<ConfigRecords> PlayerDataDownloadService::FromServer() {
    if (!_connection.IsChannelOpen()) throw ConnectionException();
    LogInfo("Downloaded data from player " + _profile.ProfileId);
    _playerId = _profile.ProfileId;
    std::vector<std::string> groups;
    for (const auto& [test, group] : _profile.AbGroups) groups.push_back(group);
    return _configService.Get(_shipped, std::move(groups));
}

}  // namespace game
