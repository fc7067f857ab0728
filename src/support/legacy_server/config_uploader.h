#pragma once

#include "engine/json/json.h"
#include "engine/records/describe.h"
#include "support/legacy_server/endpoint.h"
#include "support/server/i_config_format.h"

// Uploads a whole config to the server, for authoring tools.
namespace game::support {

struct UploadConfigData {
    bool primary = false;  // an initial config
    std::string version;
    std::string comment;
    std::string platform = "*";
    std::string abGroupName = "*";
    engine::Json config;

    RECORD(UploadConfigData, primary, version, comment, platform, abGroupName, config)
};

class ConfigUploader {
public:
    ConfigUploader(Endpoint endpoint, const IConfigFormat& format) : _endpoint(std::move(endpoint)), _format(format) {}

    // Without a group's name, the config is for all players. The format must outlive the task; this object needn't.
    engine::Task<> Upload(IConfigContent& config, std::string description, std::string version, bool isInitial,
                          std::string abGroupName) const;

private:
    Endpoint _endpoint;
    const IConfigFormat& _format;
};

class ConfigUploadConnection {
public:
    ConfigUploadConnection(std::string serverAddress, std::string secretKey, const IConfigFormat& format);

    // Uploads in the background. The outcome is only logged.
    void UploadConfig(std::string description, IConfigContent& config, std::string version, bool isInitial,
                      std::string abGroupName) const;

private:
    ConfigUploader _uploader;
};

}  // namespace game::support
