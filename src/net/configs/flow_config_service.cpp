/*
 * Keeps the game's config in step with the server by comparing epochs. Get loads the shipped
 * records, lets a LocalConfigSource read the cache that belongs to them, and sends the epoch of
 * that cache. An equal epoch in the response gives the cached content; otherwise the entities are
 * split into deletions and records, which the source merges and stores. GetCached takes the same
 * path without the request.
 */
#include "net/configs/flow_config_service.h"

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "net/configs/local_config_source.h"
#include "save/config/config_format.h"
#include "support/server/i_config_content.h"

namespace game {

using namespace engine;

namespace {

// Wraps a DataError so that the message names the entity that failed.
std::shared_ptr<EntityWithId> RecordIn(const DtoConfigEntity& entity) {
    try {
        return ConfigFormat::ReadRecord(entity.Raw);
    } catch (const DataError& error) {
        throw DataError(Format("the server's record \"{0}\"", entity.Uuid), error.what());
    }
}

}  // namespace

Task<ConfigRecords> FlowConfigService::Get(IConfigContent& defaultConfig, std::vector<std::string> abGroups) {
    ConfigRecords shipped = co_await defaultConfig.GetContent();
    LocalConfigSource local(_folder, std::move(shipped));
    // The epoch is 0 without a usable cache. As a cache counts only for the shipped records it was
    // made from, a change of those starts again from 0.
    DtoGetBinConfig::Request request{local.Epoch(), std::move(abGroups)};
    DtoGetBinConfig::Response response = co_await GetConfigs(request);
    if (response.ServerEpoch == local.Epoch()) co_return local.GetContent();

    std::set<std::string> deleted;
    ConfigRecords added;
    for (const DtoConfigEntity& entity : response.Entities) {
        if (entity.ValueCase == DtoConfigEntity::ValueOneofCase::Deleted) deleted.insert(entity.Uuid);
        // An entity with neither case is skipped. A record that can't be read throws here, before
        // anything is stored, so the old cache stays as it was.
        if (entity.ValueCase == DtoConfigEntity::ValueOneofCase::Raw) added.push_back(RecordIn(entity));
    }
    co_return local.UpdateCachedConfig(response.ServerEpoch, std::move(deleted), added);
}

Task<ConfigRecords> FlowConfigService::GetCached(IConfigContent& defaultConfig) {
    ConfigRecords shipped = co_await defaultConfig.GetContent();
    co_return LocalConfigSource(_folder, std::move(shipped)).GetContent();
}

Task<DtoGetBinConfig::Response> FlowConfigService::GetConfigs(DtoGetBinConfig::Request request) {
    LogInfo(Format("[GRPC][SERVICE] requesting config epoch={0} abGroups={1} tags={2}", request.ClientEpoch,
                   Join(request.AbGroups, ","), Join(request.Tags, ",")));
    DtoGetBinConfig::Response response = co_await Execute(request, ServiceClient.GetBinConfigAsync);
    LogInfo(Format("[GRPC][SERVICE] response config epoch={0}", response.ServerEpoch));
    co_return response;
}

}  // namespace game
