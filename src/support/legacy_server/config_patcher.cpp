/*
 * Applies a server's changes to the shipped config and keeps the result in memory and in a file.
 * The constructor loads the saved result, whose epoch tells the server what the client has.
 * ProcessResponse lets UpdateCachedConfig rebuild and save the cache, then reads the records back
 * from it. Each delta is applied to the shipped records, not to the cached ones, so it must hold
 * all changes since the shipped config.
 */
#include "support/legacy_server/config_patcher.h"

#include <set>

#include "engine/files/data_folder.h"
#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::support::CachedData)

namespace game::support {

using namespace engine;

DownloadConfig DownloadConfig::Read(const Json& json, const IConfigFormat& format) {
    DownloadConfig delta;
    // The epoch is optional and stays 0 if it's absent, unlike the two lists.
    if (const Json* epoch = json.Find("epoch")) delta.epoch = FromJson<int>(epoch->ToText());
    for (const Json& id : json.At("deletedEntitiesUuids").AsList()) delta.deletedEntitiesUuids.push_back(id.AsText());
    delta.newEntities = format.ReadJson(json.At("newEntities").ToText());
    return delta;
}

ConfigPatcher::ConfigPatcher(IConfigContent& defaultConfig, const IConfigFormat& format, DataFolder& folder)
    : _defaultConfig(defaultConfig), _format(format), _folder(folder) {
    // A cache that can't be parsed leaves the epoch at 0, as if there were none, and the next
    // update replaces the file.
    try {
        if (std::optional<std::string> text = folder.Read(kSavedConfigFile))
            _cachedConfig = FromJson<CachedData>(*text);
    } catch (const std::runtime_error& failure) {
        LogWarning(Format("[WWW] {0} is ignored: {1}", kSavedConfigFile, failure.what()));
    }
}

Task<ConfigEntities> ConfigPatcher::ProcessResponse(DownloadConfig delta) {
    // A different epoch is only logged. The delta is applied either way.
    if (delta.epoch != Epoch())
        LogInfo(Format("[WWW] config has different epoch: {0}. Current: {1}", delta.epoch, Epoch()));
    LogInfo("[WWW] updating config");
    co_await UpdateCachedConfig(std::move(delta));
    co_return _cachedConfig.GetContent(_format);
}

Task<> ConfigPatcher::UpdateCachedConfig(DownloadConfig delta) {
    ConfigEntities entities = co_await _defaultConfig.GetContent();
    std::set<std::string> dropped(delta.deletedEntitiesUuids.begin(), delta.deletedEntitiesUuids.end());
    // Ids of new records are dropped as well, so that a changed record replaces the shipped one
    // instead of appearing twice. With a, b and c shipped, a deleted and b and d new, the result
    // is c, b, d.
    for (const auto& entity : delta.newEntities) dropped.insert(_format.IdOf(*entity));
    std::erase_if(entities, [&](const auto& entity) { return dropped.contains(_format.IdOf(*entity)); });
    entities.insert(entities.end(), delta.newEntities.begin(), delta.newEntities.end());

    // The epoch and the records are replaced together, as the epoch must describe the records
    // stored beside it.
    _cachedConfig = {delta.epoch, _format.WriteJson(entities)};
    _folder.Replace(kSavedConfigFile, ToJson(_cachedConfig, kConfigJson) + "\n");
}

}  // namespace game::support
