/*
 * Gives the facades a short way to make a unary call: Execute adds the timeout and headers and
 * runs the call through the wrapper. Both are read anew for each call.
 */
#pragma once

#include "net/calls/grpc_service_client_wrapper.h"
#include "net/channel/grpc_settings.h"
#include "net/metadata/metadata_provider.h"

namespace game {

// The base of every facade. Its calls use the configured timeout and headers.
template <class Client>
class GrpcService : public GrpcServiceClientWrapper<Client> {
public:
    GrpcService(Client serviceClient, INetworkErrorHandlerProvider& networkErrorHandlerProvider, ILogger& logger,
                IClientConfig& config, IMetadataProvider& metadata)
        : GrpcServiceClientWrapper<Client>(std::move(serviceClient), networkErrorHandlerProvider, &logger),
          Metadata(metadata),
          _config(config) {}

protected:
    template <class Request, class Response>
    engine::Task<Response> Execute(Request request, const GrpcAsyncUnaryCall<Request, Response>& start) {
        // Disposing the service cancels this token, and with it the call.
        return Execute(std::move(request), start, this->Token());
    }
    // Cancelled only by this token, not by disposing the service.
    template <class Request, class Response>
    engine::Task<Response> Execute(Request request, const GrpcAsyncUnaryCall<Request, Response>& start,
                                   engine::CancelToken token) {
        using Wrapper = GrpcServiceClientWrapper<Client>;
        // The call object is a temporary and is gone before the task ends. That works because Run
        // reads its members before its first wait and not after.
        return Wrapper::Execute(std::move(request), _config.TimeoutMs(), Metadata.Entries(), start).Run(token);
    }

    IMetadataProvider& Metadata;

private:
    const IClientConfig& _config;
};

}  // namespace game
