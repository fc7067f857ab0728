/*
 * Opens channels through the gRPC module and keeps the services in step with the channel.
 */
#include "net/channel/grpc_client.h"

#include "engine/host/shared_library.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

void GrpcClient::OpenChannel(const std::string& host, int port, const ChannelCredentials& credentials,
                             const ChannelOptions& options) {
    auto* open = SharedLibrary::OfBuild("grpc_module.so").Find<decltype(OpenGrpcChannel)>("OpenGrpcChannel");
    Channel channel;
    open(Format("dns:///{0}:{1}", host, port), credentials, options, channel);
    SetChannel(std::move(channel));
}

void GrpcClient::SetChannel(std::optional<Channel> channel) {
    // The old services go while their channel is still set; the new ones need _channel, which
    // CreateServiceClient reads.
    if (_channel) RemoveServices();
    _channel = std::move(channel);
    if (_channel) CreateServices();
}

void GrpcClient::Dispose() {
    if (!std::exchange(_disposed, true)) OnDispose();
}

}  // namespace game
