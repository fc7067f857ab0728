#pragma once

#include "net/protocol/channel.h"

namespace game {

class FlowGrpcClient;
class IEnvironmentInfo;
class IMetadataProvider;

// Either no encryption, or TLS with certificates of both sides.
ChannelCredentials ToCredentials(const IEnvironmentInfo& envInfo);

class GrpcConnection {
public:
    GrpcConnection(IEnvironmentInfo& envInfo, FlowGrpcClient& client, IMetadataProvider& metadata)
        : _envInfo(envInfo), _client(client), _metadata(metadata) {}

    // Opens the channel with the headers for a player who isn't logged in yet. Does nothing when the settings name no
    // host.
    void OpenChannel();

private:
    void ResetHeaders();

    const IEnvironmentInfo& _envInfo;
    FlowGrpcClient& _client;
    IMetadataProvider& _metadata;
};

}  // namespace game
