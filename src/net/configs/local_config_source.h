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

// One reading of the config that the last download left. A cache that is unreadable, or was made from other shipped
// records, is none.
class LocalConfigSource {
public:
    static constexpr std::string_view kSavedConfigFile = "savedConfig.json";
    // What a download has replaced, until the game has run with that.
    static constexpr std::string_view kConfigBeforeFile = "savedConfigBefore.json";

    LocalConfigSource(engine::DataFolder& folder, ConfigRecords defaultConfig);

    int64_t Epoch() const { return _cachedConfig ? _cachedConfig->Epoch : 0; }
    // The application's, with a digest of the shipped records.
    const std::string& Version() const { return _version; }
    ConfigRecords GetContent() const { return _cachedConfig ? _cachedConfig->GetContent() : _defaultConfig; }
    // The shipped records with these changes and no earlier ones. What wouldn't load throws and isn't cached.
    ConfigRecords UpdateCachedConfig(int64_t epoch, std::set<std::string> deletedEntityIds,
                                     const ConfigRecords& newEntities);
    // Puts the records from before the last download in its place, or else the shipped ones, but keeps its epoch: until
    // the server has a newer one, it sends nothing. False when there is no download to refuse.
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
