/*
 * Offers the game's config through an interface and implements it on top of GrpcService, whose
 * Execute carries the request. No config is held between calls: each one builds a
 * LocalConfigSource from the data folder and the shipped records.
 */
#pragma once

#include "net/calls/grpc_service.h"
#include "net/protocol/channel.h"
#include "save/config/config_serializer.h"

namespace engine {
class DataFolder;
}

namespace game {

class IConfigContent;

class IFlowConfigService {
public:
    virtual ~IFlowConfigService() = default;
    // Returns the shipped records with the server's changes.
    virtual engine::Task<ConfigRecords> Get(IConfigContent& defaultConfig, std::vector<std::string> abGroups = {}) = 0;
    // Returns the shipped records with the changes of the last download, without asking the server.
    virtual engine::Task<ConfigRecords> GetCached(IConfigContent& defaultConfig) = 0;
};

class FlowConfigService final : public GrpcService<ConfigServiceClient>, public IFlowConfigService {
public:
    FlowConfigService(ConfigServiceClient serviceClient, INetworkErrorHandlerProvider& networkErrorHandlerProvider,
                      ILogger& logger, IClientConfig& config, IMetadataProvider& metadata, engine::DataFolder& folder)
        : GrpcService(std::move(serviceClient), networkErrorHandlerProvider, logger, config, metadata),
          _folder(folder) {}

    // The coroutine keeps defaultConfig by reference, so the caller must keep it alive until the
    // task has ended. The same holds for GetCached.
    engine::Task<ConfigRecords> Get(IConfigContent& defaultConfig, std::vector<std::string> abGroups) override;
    engine::Task<ConfigRecords> GetCached(IConfigContent& defaultConfig) override;

private:
    // Takes the request by value, so that it lives in the coroutine's frame until the response has
    // come.
    engine::Task<DtoGetBinConfig::Response> GetConfigs(DtoGetBinConfig::Request request);

    // Not owned; must outlive the service and its running tasks.
    engine::DataFolder& _folder;
};

}  // namespace game
