#pragma once

#include "support/legacy_server/data_downloader.h"
#include "support/legacy_server/data_saver.h"
#include "support/server/api.h"
#include "support/server/server_settings.h"

namespace game::support {

// The client of an older profile and config server, which uses JSON over HTTP. The game doesn't bind it. It must
// outlive its tasks.
class Connection {
public:
    // The cache is in a subfolder of the data folder: the meta server's cache has the same name but another layout.
    Connection(const ServerSettings& settings, const IConfigFormat& format, const engine::DataFolder& data)
        : EndPointAddress(settings.serverUrl),
          Key(settings.secretKey),
          Timeout(settings.timeout),
          AttemptCount(settings.attemptCount),
          _cacheFolder(data.Path() / "legacy"),
          _downloader(EndpointOf(Api::kGetDataMethod), format, _cacheFolder),
          _dataSaver(EndpointOf(Api::kPostDataMethod)) {}
    Connection(const Connection&) = delete;

    const std::string EndPointAddress;
    const std::string Key;
    const std::string Version{ServerSettings::Version()};
    const int Timeout;       // seconds
    const int AttemptCount;  // for the caller: this class doesn't repeat requests

    engine::Task<DownloadedData> Load(IConfigContent& defaultConfig, std::string uid) const {
        return _downloader.Download(std::move(uid), defaultConfig, Version, Timeout);
    }
    engine::Task<> Save(std::string profileJson, std::string uid) const {
        return _dataSaver.Save(Version, std::move(uid), std::move(profileJson), Timeout);
    }

private:
    Endpoint EndpointOf(std::string_view method) const { return {EndPointAddress, std::string(method), Key}; }

    engine::DataFolder _cacheFolder;
    DataDownloader _downloader;
    DataSaver _dataSaver;
};

}  // namespace game::support
