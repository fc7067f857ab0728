#pragma once

#include "net/log_in/i_authentication_service.h"

namespace game {

class FlowGrpcClient;
class IMetadataProvider;
struct ServerProfileInfo;

// Logs in by the device's id, for which the server finds or creates a profile. There are no accounts.
class GrpcAuthenticationService final : public IAuthenticationService {
public:
    GrpcAuthenticationService(IMetadataProvider& metadata, FlowGrpcClient& client, ServerProfileInfo& serverProfile)
        : _metadata(metadata), _client(client), _serverProfile(serverProfile) {}

    std::string ProfileId() const override { return _profileId; }
    engine::Task<bool> TryLogIn() override;
    bool IsLoggedIn() const override { return _isLoggedIn; }

private:
    IMetadataProvider& _metadata;
    FlowGrpcClient& _client;
    ServerProfileInfo& _serverProfile;
    std::string _profileId;
    bool _isLoggedIn = false;
};

}  // namespace game
