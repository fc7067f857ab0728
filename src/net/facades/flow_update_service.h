#pragma once

#include "net/calls/grpc_service.h"
#include "net/facades/validation_result.h"
#include "net/protocol/channel.h"

namespace game {

class IFlowUpdateService {
public:
    virtual ~IFlowUpdateService() = default;
    // When the check itself fails, this logs it and returns Ok.
    virtual engine::Task<ValidationResult> CheckVersion() = 0;
};

class FlowUpdateService final : public GrpcService<UpdateServiceClient>, public IFlowUpdateService {
public:
    using GrpcService::GrpcService;
    engine::Task<ValidationResult> CheckVersion() override;
};

}  // namespace game
