#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/records/describe.h"
#include "net/protocol/rpc_call.h"

// Whatever a call fails with is a std::runtime_error. Who catches that lets the TaskCancelled of quitting pass.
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

// An RpcException that has a name among the network errors; the observer has been told.
class NetworkException : public std::runtime_error {
public:
    NetworkException(std::string_view error, RpcException inner);

    std::string Error;
    RpcException Inner;
};

enum class DtoErrorCode { Banned, Suspended };
ENUM_NAMES(DtoErrorCode, Banned, Suspended)

namespace GrpcExtensions {
// None without the trailer. It holds a name or any number; anything else throws a DataError.
std::optional<DtoErrorCode> TryGetErrorCode(const RpcException& rpcError);
}  // namespace GrpcExtensions

}  // namespace game
