#pragma once

#include <map>

#include "net/calls/call_utils.h"

namespace game {

class INetworkErrorHandlerProvider;

// Callbacks by the name of their network error. An empty callback silences the usual one.
using NetworkErrorCallbacks = std::map<std::string, std::function<void()>, std::less<>>;

template <class Response>
class IAsyncUnaryCall {
public:
    virtual ~IAsyncUnaryCall() = default;
    // The task doesn't need this object.
    virtual engine::Task<Response> Run(engine::CancelToken token) = 0;
    // Replaces the provider's callback for this call. To be used before Run.
    virtual IAsyncUnaryCall& SetErrorHandler(std::string_view error, std::function<void()> callback) = 0;

    IAsyncUnaryCall& SetErrorHandlers(const NetworkErrorCallbacks& callbackMap) {
        for (const auto& [error, callback] : callbackMap) SetErrorHandler(error, callback);
        return *this;
    }
};

// Handles the failure of a unary call.
struct UnaryCallFailure {
    const INetworkErrorHandlerProvider& Provider;
    ILogger* Logger;
    NetworkErrorCallbacks Callbacks;

    // Logs the error and throws it again: a network error as a NetworkException, after running its callback, any other
    // error unchanged.
    [[noreturn]] void Raise(const RpcException& rpcError) const;
};

template <class Request, class Response>
class AsyncUnaryCall final : public IAsyncUnaryCall<Response> {
public:
    AsyncUnaryCall(Request request, int timeout, const Metadata& metadata, GrpcAsyncUnaryCall<Request, Response> start,
                   const INetworkErrorHandlerProvider& provider, ILogger* logger)
        : _request(std::move(request)),
          _timeout(timeout),
          _metadata(metadata),
          _start(std::move(start)),
          _failure{provider, logger} {}

    engine::Task<Response> Run(engine::CancelToken token) override {
        UnaryCallFailure failure = _failure;
        try {
            if (token.IsCancelled()) throw RpcException::Cancelled();
            auto call = _start(_request, net::Utils::MakeCallOptions(_metadata, net::Utils::GetDeadline(_timeout)));
            std::optional<Response> response = co_await net::Utils::NextResponse(*call, token);
            co_return std::move(response).value();
        } catch (const RpcException& rpcError) {
            failure.Raise(rpcError);
        }
    }

    AsyncUnaryCall& SetErrorHandler(std::string_view error, std::function<void()> callback) override {
        _failure.Callbacks[std::string(error)] = std::move(callback);
        return *this;
    }

private:
    Request _request;
    int _timeout;  // milliseconds
    const Metadata& _metadata;
    GrpcAsyncUnaryCall<Request, Response> _start;
    UnaryCallFailure _failure;
};

}  // namespace game
