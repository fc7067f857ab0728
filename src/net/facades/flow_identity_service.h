#pragma once

#include "net/calls/grpc_service.h"
#include "net/protocol/channel.h"

namespace game {

// Links further accounts by which the server recognises the player. No feature uses it yet.
class IFlowIdentityService {
public:
    virtual ~IFlowIdentityService() = default;
    // True when the server has changed the profile. Every failure is a ConnectionException. The provider isn't sent to
    // the server.
    virtual engine::Task<bool> LinkIdentity(std::optional<DtoIdentity> identity, std::string provider) = 0;
    virtual engine::Task<std::vector<DtoIdentity>> GetIdentities() = 0;
};

class FlowIdentityService final : public GrpcService<IdentityServiceClient>, public IFlowIdentityService {
public:
    using GrpcService::GrpcService;
    engine::Task<bool> LinkIdentity(std::optional<DtoIdentity> identity, std::string provider) override;
    engine::Task<std::vector<DtoIdentity>> GetIdentities() override;
};

}  // namespace game
