/*
 * Decides which failures are network errors and pairs each with the observer's method for it.
 * Nothing is reported here: that happens when the caller runs the callback.
 */
#include "net/calls/network_error_handler_provider.h"

#include "net/calls/call_failures.h"
#include "net/calls/grpc_network_observer.h"

namespace game {
namespace {

bool NamesABan(const RpcException& rpcError) {
    std::optional<DtoErrorCode> code = GrpcExtensions::TryGetErrorCode(rpcError);
    // A failure without the trailer gives an empty code, which equals neither constant.
    return code == DtoErrorCode::Banned || code == DtoErrorCode::Suspended;
}

}  // namespace

std::optional<NetworkErrorHandler> NetworkErrorHandlerProvider::GetErrorHandler(const RpcException& rpcError) const {
    StatusCode code = rpcError.Status.Code;
    if (code == StatusCode::Unavailable) {
        // The callback holds this provider's address, so it mustn't outlive the provider.
        return NetworkErrorHandler{NetworkError::kConnectionLoss, [this] { _observer.ConnectionLost(); }};
    }
    // The status is checked first, so a malformed trailer throws a DataError only with
    // FailedPrecondition.
    if (code == StatusCode::FailedPrecondition && NamesABan(rpcError)) {
        return NetworkErrorHandler{NetworkError::kBanned, [this] { _observer.ProfileBanned(); }};
    }
    if (code == StatusCode::DeadlineExceeded) {
        return NetworkErrorHandler{NetworkError::kDeadlineExceeded, [this] { _observer.DeadlineExceeded(); }};
    }
    return std::nullopt;
}

}  // namespace game
