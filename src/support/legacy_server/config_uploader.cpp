/*
 * Uploads all records of a config as one JSON document. Upload gets the records, wraps them in an
 * UploadConfigData with their version and comment, and posts that with a JsonUploader.
 * ConfigUploadConnection builds the endpoint and starts uploads without waiting for them.
 */
#include "support/legacy_server/config_uploader.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "support/legacy_server/json_uploader.h"
#include "support/server/api.h"

DEFINE_RECORD(game::support::UploadConfigData)

namespace game::support {

using namespace engine;

Task<> ConfigUploader::Upload(IConfigContent& config, std::string description, std::string version, bool isInitial,
                              std::string abGroupName) const {
    // The endpoint is copied and the format bound before the first co_await, so nothing after it
    // touches this object, which may be gone by then.
    JsonUploader uploader(_endpoint);
    const IConfigFormat& format = _format;
    ConfigEntities entities = co_await config.GetContent();
    // The records are written as text and parsed again to nest them as JSON rather than as a
    // quoted string. The platform keeps its default.
    UploadConfigData data{.primary = isInitial,
                          .version = std::move(version),
                          .comment = std::move(description),
                          .config = Json::Parse(format.WriteJson(entities))};
    // An empty name must not overwrite the default "*".
    if (!abGroupName.empty()) data.abGroupName = std::move(abGroupName);
    std::string result = co_await uploader.SetContent(data).Process();
    // A refused upload gets here too, with the head of the answer as its result. Without an
    // answer, Process throws.
    LogWarning("[WWW] upload result: " + result);
}

ConfigUploadConnection::ConfigUploadConnection(std::string serverAddress, std::string secretKey,
                                               const IConfigFormat& format)
    : _uploader({std::move(serverAddress), std::string(Api::kUploadDataMethod), std::move(secretKey)}, format) {}

void ConfigUploadConnection::UploadConfig(std::string description, IConfigContent& config, std::string version,
                                          bool isInitial, std::string abGroupName) const {
    // The config is passed on by reference, so the caller must keep it alive until the background
    // task has read it.
    _uploader.Upload(config, std::move(description), std::move(version), isInitial, std::move(abGroupName)).Forget();
}

}  // namespace game::support
