#pragma once

#include "engine/records/describe.h"
#include "support/server/i_config_format.h"

namespace engine {
class DataFolder;
class Json;
}  // namespace engine

namespace game::support {

// The changes to the shipped config, as of an epoch.
struct DownloadConfig {
    int epoch = 0;
    std::vector<std::string> deletedEntitiesUuids;
    ConfigEntities newEntities;

    // Throws when one of the two lists is missing.
    static DownloadConfig Read(const engine::Json& json, const IConfigFormat& format);
};

// The cache file.
struct CachedData {
    int Epoch = 0;
    std::string _json;  // all records

    ConfigEntities GetContent(const IConfigFormat& format) const { return format.ReadJson(_json); }

    RECORD(CachedData, Epoch, _json)
};

// Applies a delta to the shipped config and caches the result. Ignores an unreadable cache.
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
