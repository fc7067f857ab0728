/*
 * Builds the messages of the call exceptions and reads the server's error code from a failed
 * call's trailers.
 */
#include "net/calls/call_failures.h"

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "net/metadata/grpc_extensions.h"

namespace game {

using namespace engine;

// The base class is initialised first, so the message is made before the status is moved.
RpcException::RpcException(RpcStatus status)
    : std::runtime_error(Format("Status(StatusCode={0}, Detail=\"{1}\")", status.Code, status.Detail)),
      Status(std::move(status)) {}

NetworkException::NetworkException(std::string_view error, RpcException inner)
    : std::runtime_error(Format("Network error '{0}'", error)), Error(error), Inner(std::move(inner)) {}

std::optional<DtoErrorCode> GrpcExtensions::TryGetErrorCode(const RpcException& rpcError) {
    for (const auto& [key, value] : rpcError.Status.Trailers) {
        if (key != kRpcErrorCode) continue;
        // A name is tried before a number, so "Suspended" and "1" give the same code. A number
        // without a constant, such as 7, is passed on.
        if (auto named = ParseEnum<DtoErrorCode>(value)) return named;
        if (auto number = ParseNumber<int>(value)) return static_cast<DtoErrorCode>(*number);
        throw DataError(key, Format("\"{0}\" is no error code", value));
    }
    return std::nullopt;
}

}  // namespace game
