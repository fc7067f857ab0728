#pragma once

#include "net/calls/grpc_service.h"
#include "net/protocol/channel.h"

namespace game {

class IFlowProfileService {
public:
    virtual ~IFlowProfileService() = default;
    // A failure is logged and gives false.
    virtual engine::Task<bool> SetSave(std::string save, int saveVersion) = 0;
    // Empty when the server has none.
    virtual engine::Task<std::string> GetSave() = 0;
    virtual engine::Task<DtoGetProfileData::Response> GetProfileData() = 0;
};

class FlowProfileService final : public GrpcService<PgProfileServiceClient>, public IFlowProfileService {
public:
    // The largest save that fits, with its tag and length, into the 4 MiB that gRPC receives.
    static constexpr size_t kLargestSave = 4 * 1024 * 1024 - 5;

    using GrpcService::GrpcService;
    engine::Task<bool> SetSave(std::string save, int saveVersion) override;
    engine::Task<std::string> GetSave() override;
    engine::Task<DtoGetProfileData::Response> GetProfileData() override;
};

}  // namespace game
