/*
 * Turns the RpcException of a failed unary call into what the caller catches, once the callback of
 * the error has run.
 */
#include "net/calls/async_unary_call.h"

#include "net/calls/network_error_handler_provider.h"
#include "support/common/i_logger.h"

namespace game {

void UnaryCallFailure::Raise(const RpcException& rpcError) const {
    net::Utils::LogException("AsyncUnaryCall", Logger, rpcError);
    std::optional<NetworkErrorHandler> handler = Provider.GetErrorHandler(rpcError);
    if (!handler) throw rpcError;
    if (auto own = Callbacks.find(handler->Error); own != Callbacks.end()) handler->Callback = own->second;
    try {
        if (handler->Callback) handler->Callback();
    } catch (...) {
        // A callback that throws is at most logged, so the caller still gets the NetworkException.
        if (Logger) Logger->LogException(std::current_exception());
    }
    throw NetworkException(handler->Error, rpcError);
}

}  // namespace game
