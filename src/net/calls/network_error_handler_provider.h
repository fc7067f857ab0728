/*
 * Describes how a failed call learns whether its error is a network error and what to run for it.
 * The lookup returns a handler, and the caller may replace the callback before running it.
 */
#pragma once

#include <functional>
#include <optional>
#include <string_view>

namespace game {

class INetworkErrorsObserver;
class RpcException;

struct NetworkErrorHandler {
    // A view, so the text must outlive the handler, as the constants of NetworkError do.
    std::string_view Error;  // one of NetworkError
    std::function<void()> Callback;
};

class INetworkErrorHandlerProvider {
public:
    virtual ~INetworkErrorHandlerProvider() = default;
    // Empty for a failure that isn't a network error.
    virtual std::optional<NetworkErrorHandler> GetErrorHandler(const RpcException& rpcError) const = 0;
};

class NetworkErrorHandlerProvider final : public INetworkErrorHandlerProvider {
public:
    explicit NetworkErrorHandlerProvider(INetworkErrorsObserver& observer) : _observer(observer) {}
    std::optional<NetworkErrorHandler> GetErrorHandler(const RpcException& rpcError) const override;

private:
    INetworkErrorsObserver& _observer;
};

}  // namespace game
