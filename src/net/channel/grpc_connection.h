#pragma once

#include "net/protocol/channel.h"

namespace game {

class FlowGrpcClient;
class IEnvironmentInfo;
class IMetadataProvider;

// Plain, or TLS in which both sides show a certificate.
ChannelCredentials ToCredentials(const IEnvironmentInfo& envInfo);

class GrpcConnection {
public:
    GrpcConnection(IEnvironmentInfo& envInfo, FlowGrpcClient& client, IMetadataProvider& metadata)
        : _envInfo(envInfo), _client(client), _metadata(metadata) {}

    // With the headers of one who hasn't logged in. Where the settings name no host, it does nothing.
    void OpenChannel();

private:
    void ResetHeaders();

    const IEnvironmentInfo& _envInfo;
    FlowGrpcClient& _client;
    IMetadataProvider& _metadata;
};

}  // namespace game
