#pragma once

#include "engine/container/lifecycle.h"
#include "framework/utils/class_name.h"
#include "net/calls/async_unary_call.h"

namespace game {

// Makes the calls of one service client. Disposing it cancels them at once, so that no call outlives it.
template <class Client>
class GrpcServiceClientWrapper : public engine::IDisposable {
public:
    void Dispose() final {
        if (!std::exchange(_disposed, true)) OnDispose();
    }

protected:
    GrpcServiceClientWrapper(Client serviceClient, const INetworkErrorHandlerProvider& provider, ILogger* logger)
        : ServiceClient(std::move(serviceClient)), _provider(provider), _logger(logger) {}

    virtual void OnDispose() { _tokenSource.Cancel(); }
    std::string LogTag() const { return ShortClassName(typeid(*this)); }
    const engine::CancelToken& Token() const { return _tokenSource.Token(); }

    // Nothing is sent before Run.
    template <class Request, class Response>
    AsyncUnaryCall<Request, Response> Execute(Request request, int timeout, const Metadata& metadata,
                                              const GrpcAsyncUnaryCall<Request, Response>& start) const {
        return {std::move(request), timeout, metadata, start, _provider, _logger};
    }

    // The two streaming forms have no deadline and don't report network errors. They read until the stream ends or the
    // callback, a Task<bool>(Response, CancelToken), returns true.
    template <class Request, class Response, class Callback>
    engine::Task<> ExecuteAsync(Request request, GrpcAsyncServerStreamingCall<Request, Response> start,
                                Callback callback, Metadata metadata, engine::CancelToken token) {
        auto call = start(request, net::Utils::MakeCallOptions(metadata, std::nullopt));
        co_await ReadAll(*call, callback, token);
    }

    // The callback is a Task<bool>(Response, IRequestStream&, CancelToken).
    template <class Request, class Response, class Callback>
    engine::Task<> ExecuteAsync(
        GrpcAsyncDuplexStreamingCall<Request, Response> start, Callback callback,
        std::type_identity_t<std::function<engine::Task<>(IRequestStream<Request>&, engine::CancelToken)>> onStreamOpen,
        Metadata metadata, engine::CancelToken token) {
        engine::CancelToken own = Token();
        auto call = start(net::Utils::MakeCallOptions(metadata, std::nullopt));
        if (onStreamOpen) co_await onStreamOpen(*call, token);
        if (own.IsCancelled()) throw engine::TaskCancelled();
        auto withRequests = [&](Response response, engine::CancelToken) {
            return callback(std::move(response), *call, token);
        };
        co_await ReadAll(*call, withRequests, token);
    }

    const Client ServiceClient;

private:
    template <class Response, class Callback>
    engine::Task<> ReadAll(IRpcCall<Response>& call, Callback& callback, engine::CancelToken token) {
        // Copied, since this object may be gone when a callback that waits returns.
        std::string logTag = LogTag();
        ILogger* logger = _logger;
        engine::CancelSource linked{Token(), token};
        try {
            while (true) {
                std::optional<Response> response = co_await net::Utils::NextResponse(call, linked.Token());
                if (!response) break;
                engine::Task<bool> isEnough = callback(std::move(*response), token);
                if (co_await isEnough) break;
            }
        } catch (const RpcException& rpcError) {
            net::Utils::LogException(logTag, logger, rpcError);
            if (rpcError.Status.Code == StatusCode::Cancelled) throw engine::TaskCancelled();
            throw;
        }
    }

    engine::CancelSource _tokenSource;
    const INetworkErrorHandlerProvider& _provider;
    ILogger* _logger;
    bool _disposed = false;
};

}  // namespace game
