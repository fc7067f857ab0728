#pragma once

#include "engine/device/device.h"
#include "net/log_in/i_authentication_service.h"
#include "support/server/request_signing.h"

namespace game {

// For servers without a log-in, which recognise a player by the device. The game binds GrpcAuthenticationService
// instead.
class AuthenticationService final : public IAuthenticationService {
public:
    std::string ProfileId() const override { return ToUuid(engine::Device::Current().Id()); }
    engine::Task<bool> TryLogIn() override { return engine::DoneTask(true); }
    bool IsLoggedIn() const override { return true; }
};

}  // namespace game
