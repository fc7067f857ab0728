#pragma once

#include "engine/records/describe.h"
#include "support/server/i_config_format.h"

namespace engine {
class DataFolder;
class Json;
}  // namespace engine

namespace game::support {

// What differs from the shipped config at an epoch.
struct DownloadConfig {
    int epoch = 0;
    std::vector<std::string> deletedEntitiesUuids;
    ConfigEntities newEntities;

    // Both lists must be there.
    static DownloadConfig Read(const engine::Json& json, const IConfigFormat& format);
};

// The cache file.
struct CachedData {
    int Epoch = 0;
    std::string _json;  // all records

    ConfigEntities GetContent(const IConfigFormat& format) const { return format.ReadJson(_json); }

    RECORD(CachedData, Epoch, _json)
};

// Applies one delta to the shipped config and caches the result. An unreadable cache is none.
class ConfigPatcher {
public:
    static constexpr std::string_view kSavedConfigFile = "savedConfig.json";

    ConfigPatcher(IConfigContent& defaultConfig, const IConfigFormat& format, engine::DataFolder& folder);

    int Epoch() const { return _cachedConfig.Epoch; }
    // The patched records, as the cache has them.
    engine::Task<ConfigEntities> ProcessResponse(DownloadConfig delta);
    engine::Task<> UpdateCachedConfig(DownloadConfig delta);

private:
    IConfigContent& _defaultConfig;
    const IConfigFormat& _format;
    engine::DataFolder& _folder;
    CachedData _cachedConfig;
};

}  // namespace game::support
