#pragma once

#include <cstdint>
#include <optional>
#include <set>
#include <string>

#include "save/config/config_serializer.h"

namespace engine {
class DataFolder;
}

namespace game {

// The cache file.
struct CachedData {
    int64_t Epoch = 0;
    std::string Version;
    std::string _json;  // all records, the shipped ones too

    // Throws a DataError.
    ConfigRecords GetContent() const;
    bool IsSupportedVersion(std::string_view version) const { return Version == version; }

    RECORD(CachedData, Epoch, Version, _json)
};

// The config of the last download, as read once. A cache that is unreadable, or was made from other shipped records, is
// ignored.
class LocalConfigSource {
public:
    static constexpr std::string_view kSavedConfigFile = "savedConfig.json";
    // The config before the last download. Deleted once the game has run with the new one.
    static constexpr std::string_view kConfigBeforeFile = "savedConfigBefore.json";

    LocalConfigSource(engine::DataFolder& folder, ConfigRecords defaultConfig);

    int64_t Epoch() const { return _cachedConfig ? _cachedConfig->Epoch : 0; }
    // The version of the application with a digest of the shipped records.
    const std::string& Version() const { return _version; }
    ConfigRecords GetContent() const { return _cachedConfig ? _cachedConfig->GetContent() : _defaultConfig; }
    // Caches and returns the shipped records with only these changes. When the result doesn't load, this throws and
    // caches nothing.
    ConfigRecords UpdateCachedConfig(int64_t epoch, std::set<std::string> deletedEntityIds,
                                     const ConfigRecords& newEntities);
    // Goes back to the records before the last download, or else to the shipped ones. The epoch stays, so that the
    // server sends nothing until it has a newer config. False when there is no download to go back from.
    bool TryRefuseCachedConfig();

private:
    std::optional<CachedData> LoadCachedData(std::string_view file) const;
    void Store(const CachedData& cache);

    engine::DataFolder& _folder;
    const ConfigRecords _defaultConfig;
    const std::string _version;
    const std::optional<CachedData> _cachedConfig;
};

}  // namespace game
