#pragma once

#include "engine/container/lifecycle.h"
#include "net/protocol/channel.h"

namespace game {

namespace GrpcOptions {
inline constexpr char GRPC_ARG_KEEPALIVE_TIME_MS[] = "grpc.keepalive_time_ms";
inline constexpr char GRPC_ARG_KEEPALIVE_TIMEOUT_MS[] = "grpc.keepalive_timeout_ms";
inline constexpr char GRPC_ARG_KEEPALIVE_PERMIT_WITHOUT_CALLS[] = "grpc.keepalive_permit_without_calls";
inline constexpr char GRPC_ARG_HTTP2_MAX_PINGS_WITHOUT_DATA[] = "grpc.http2.max_pings_without_data";
inline constexpr char GRPC_ARG_ENABLE_HTTP_PROXY[] = "grpc.enable_http_proxy";
}  // namespace GrpcOptions

// Holds one channel at a time. The services on it are created and removed with it.
class GrpcClient : public engine::IDisposable {
public:
    // The first call loads gRPC. This doesn't connect yet, so an unreachable server shows only with the first request.
    void OpenChannel(const std::string& host, int port, const ChannelCredentials& credentials,
                     const ChannelOptions& options = {});
    void SetChannel(std::optional<Channel> channel);
    bool HasChannel() const { return _channel.has_value(); }
    void Dispose() final;

protected:
    template <class Client>
    Client CreateServiceClient() const {
        return _channel.value();
    }

    virtual void CreateServices() = 0;
    virtual void RemoveServices() = 0;
    virtual void OnDispose() { _channel.reset(); }

private:
    std::optional<Channel> _channel;
    bool _disposed = false;
};

}  // namespace game
