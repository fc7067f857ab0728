/*
 * Builds, checks and restores the cached config file. The constructor derives a version from the
 * shipped records and loads the saved file only if it carries the same one. UpdateCachedConfig
 * merges a download into the shipped records and stores the result, and TryRefuseCachedConfig puts
 * an older state back. The loaded cache is const, so both change only the folder, and the object
 * goes on answering with what it read at construction.
 */
#include "net/configs/local_config_source.h"

#include "engine/device/device.h"
#include "engine/files/data_folder.h"
#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/loggers/named_simple_logger.h"
#include "save/config/config_format.h"
#include "save/config/config_manager.h"
#include "support/server/request_signing.h"

DEFINE_RECORD(game::CachedData)

namespace game {

using namespace engine;

namespace {

// Throws when the records don't load. Uses a copy, and loads it as the game does.
void ProveThatTheyLoad(const ConfigRecords& records) {
    NamedSimpleLogger quiet("ConfigManager", LogLevel::Error, LogLevel::Error);
    ConfigManager manager(quiet);
    manager.Load(ConfigSerializer::Serialize(records), "");
}

}  // namespace

ConfigRecords CachedData::GetContent() const {
    ConfigRecords records = ConfigFormat().ReadJson(_json);
    if (records.empty()) throw DataError("_json", "records are missing");
    return records;
}

// Members are initialised in the order of their declaration, and this relies on it: the version
// digests _defaultConfig, and LoadCachedData compares with _version. Reordering them in the class
// would read members that aren't set yet.
LocalConfigSource::LocalConfigSource(DataFolder& folder, ConfigRecords defaultConfig)
    : _folder(folder),
      _defaultConfig(std::move(defaultConfig)),
      _version(Format("{0}+{1}", Device::kApplicationVersion, ToUuid(ConfigSerializer::Serialize(_defaultConfig)))),
      _cachedConfig(LoadCachedData(kSavedConfigFile)) {}

std::optional<CachedData> LocalConfigSource::LoadCachedData(std::string_view file) const {
    try {
        std::optional<std::string> text = _folder.Read(file);
        if (!text) return std::nullopt;
        auto cache = FromJson<CachedData>(*text);
        if (!cache.IsSupportedVersion(_version)) return std::nullopt;
        // Called only for its exception, so that a file with unusable records is ignored now
        // instead of failing in a later GetContent.
        cache.GetContent();
        return cache;
    } catch (const std::runtime_error& failure) {
        LogWarning(Format("[GRPC] {0} is ignored: {1}", file, failure.what()));
        return std::nullopt;
    }
}

ConfigRecords LocalConfigSource::UpdateCachedConfig(int64_t epoch, std::set<std::string> deletedEntityIds,
                                                    const ConfigRecords& newEntities) {
    // A new record also displaces the shipped one with its id. With A and B shipped, A deleted and
    // a new B and C, the set becomes {A, B, C} and the result is the new B and C, without a second
    // B.
    for (const auto& record : newEntities) deletedEntityIds.insert(record->Id);
    ConfigRecords records = _defaultConfig;
    std::erase_if(records, [&](const auto& record) { return deletedEntityIds.contains(record->Id); });
    records.insert(records.end(), newEntities.begin(), newEntities.end());

    ProveThatTheyLoad(records);
    // An existing file isn't overwritten, so after two downloads in a row it still holds the
    // config from before the first. Writing it ahead of Store means that a failure in between
    // leaves the saved file unchanged.
    if (_cachedConfig && !_folder.Has(kConfigBeforeFile))
        _folder.Replace(kConfigBeforeFile, ToJson(*_cachedConfig, kConfigJson));
    Store({epoch, _version, ConfigFormat().WriteJson(records)});
    return records;
}

bool LocalConfigSource::TryRefuseCachedConfig() {
    if (!_cachedConfig) return false;
    const std::optional<CachedData> before = LoadCachedData(kConfigBeforeFile);
    for (const std::string& records : {before ? before->_json : "", ConfigFormat().WriteJson(_defaultConfig)}) {
        // Going back to the very records that are cached would change nothing, so such a candidate
        // is passed over.
        if (records.empty() || records == _cachedConfig->_json) continue;
        Store({_cachedConfig->Epoch, _version, records});
        // Deleted only after Store, as a failure there would otherwise cost the earlier config
        // too.
        _folder.Delete(kConfigBeforeFile);
        return true;
    }
    return false;
}

void LocalConfigSource::Store(const CachedData& cache) {
    _folder.Replace(kSavedConfigFile, ToJson(cache, kConfigJson) + "\n");
}

}  // namespace game
