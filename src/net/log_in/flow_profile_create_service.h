#pragma once

#include "net/calls/grpc_service.h"
#include "net/protocol/channel.h"

namespace game {

struct ServerProfileInfo;

class IFlowProfileCreateService {
public:
    virtual ~IFlowProfileCreateService() = default;
    // Logs in with the device's id; later calls carry the profile's secret. Returns false for every failure.
    virtual engine::Task<bool> CreateProfile(std::string profileId, ServerProfileInfo* serverProfileForInit) = 0;
};

class FlowProfileCreateService final : public GrpcService<PgProfileCreateServiceClient>,
                                       public IFlowProfileCreateService {
public:
    using GrpcService::GrpcService;
    engine::Task<bool> CreateProfile(std::string profileId, ServerProfileInfo* serverProfileForInit) override;
};

}  // namespace game
