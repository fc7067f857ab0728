#pragma once

#include "engine/files/data_folder.h"
#include "support/legacy_server/endpoint.h"
#include "support/server/i_config_format.h"

namespace game::support {

struct DownloadedData {
    std::string PlayerId;
    std::string ProfileJson;
    ConfigEntities Config;
};

// Fetches the profile and a config delta with one request. Throws a ConnectionException when that fails.
class DataDownloader {
public:
    DataDownloader(Endpoint endpoint, const IConfigFormat& format, engine::DataFolder& cacheFolder)
        : _endpoint(std::move(endpoint)), _format(format), _cacheFolder(cacheFolder) {}

    // The shipped config, the format and the folder must outlive the task. Time limits are in seconds.
    engine::Task<DownloadedData> Download(std::string uid, IConfigContent& defaultConfig, std::string version,
                                          int timeout) const;
    // Returns the unchanged answer.
    engine::Task<std::string> Download(std::string uid, int epoch, std::string version, int timeout) const;

private:
    Endpoint _endpoint;
    const IConfigFormat& _format;
    engine::DataFolder& _cacheFolder;
};

}  // namespace game::support
