#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/records/describe.h"
#include "net/protocol/rpc_call.h"

// Every failure of a call is a std::runtime_error. Catch this type, and TaskCancelled, which ends the tasks when the
// game quits, isn't caught.
namespace game {

// A call has ended with a status other than OK.
class RpcException : public std::runtime_error {
public:
    explicit RpcException(RpcStatus status);
    static RpcException Cancelled() { return RpcException({StatusCode::Cancelled, "Cancelled"}); }

    RpcStatus Status;
};

namespace NetworkError {
inline constexpr std::string_view kConnectionLoss = "connection-loss";
inline constexpr std::string_view kDeadlineExceeded = "deadline-exceeded";
inline constexpr std::string_view kBanned = "banned";
}  // namespace NetworkError

// An RpcException that is one of the known network errors. The network observer has been told of it already.
class NetworkException : public std::runtime_error {
public:
    NetworkException(std::string_view error, RpcException inner);

    std::string Error;
    RpcException Inner;
};

enum class DtoErrorCode { Banned, Suspended };
ENUM_NAMES(DtoErrorCode, Banned, Suspended)

namespace GrpcExtensions {
// Empty when the response has no such trailer. The trailer holds a name or a number; anything else throws a DataError.
std::optional<DtoErrorCode> TryGetErrorCode(const RpcException& rpcError);
}  // namespace GrpcExtensions

}  // namespace game
