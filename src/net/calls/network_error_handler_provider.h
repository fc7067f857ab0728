#pragma once

#include <functional>
#include <optional>
#include <string_view>

namespace game {

class INetworkErrorsObserver;
class RpcException;

struct NetworkErrorHandler {
    std::string_view Error;  // one of NetworkError
    std::function<void()> Callback;
};

class INetworkErrorHandlerProvider {
public:
    virtual ~INetworkErrorHandlerProvider() = default;
    // None for a failure that is no network error.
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
