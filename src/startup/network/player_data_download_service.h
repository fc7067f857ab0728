/*
 * Declares the service that picks the config records of a run and keeps them, with the id they
 * were fetched under, for the rest of the game. Its three interfaces separate starting and
 * steering a download from reading its results. The results mean something only once Download has
 * finished, as the id and the records are set at different moments.
 */
#pragma once

#include <optional>

#include "engine/events/event.h"
#include "startup/network/i_player_data_download_service.h"
#include "startup/network/serializable_binary_config.h"

namespace game {

class FlowGrpcClient;
class GrpcNetworkObserver;
class IAssetsFactory;
struct DataDownloadSettings;
struct ServerProfileInfo;

class PlayerDataDownloadService final : public IPlayerDataDownloadService,
                                        public IPlayerRemoteProfileProvider,
                                        public IPlayerRemoteConfigsProvider {
public:
    // ConfigCacheGuard compares the id with this one to leave runs on the shipped config alone.
    static constexpr char kLocalPlayerID[] = "local";
    static constexpr char kNoConnectionPlayerID[] = "no_connection";

    PlayerDataDownloadService(DataDownloadSettings& settings, IAssetsFactory& assets, FlowGrpcClient& client,
                              ServerProfileInfo& profile, GrpcNetworkObserver& networkObserver);

    // Raised when an attempt has failed. The download then waits for the player, who chooses Retry or Back in the
    // network-error window.
    engine::Event<> PlayerMustChoose;

    engine::Task<PlayerDataDownloadResponse> Download() override;
    void RetryDownload() override;
    void CancelDownload() override;
    const std::string& PlayerID() const override { return _playerId; }
    const ConfigRecords& Configs() const override { return _configs; }
    // Empty before the first download.
    IConfigContent& Shipped() { return _shipped; }

private:
    engine::Task<> Attempt(engine::TaskSource<PlayerDataDownloadResponse> response);
    engine::Task<ConfigRecords> FromServer();

    const DataDownloadSettings& _settings;
    IAssetsFactory& _assets;
    FlowGrpcClient& _client;
    const ServerProfileInfo& _profile;
    const GrpcNetworkObserver& _networkObserver;
    // Empty until Download has chosen a source, and set before the records arrive.
    std::string _playerId;
    ConfigRecords _configs;
    SerializableBinaryConfig _shipped;
    // Stays empty in a run that uses the shipped config, which makes RetryDownload and
    // CancelDownload do nothing.
    std::optional<engine::TaskSource<PlayerDataDownloadResponse>> _response;
};

}  // namespace game
