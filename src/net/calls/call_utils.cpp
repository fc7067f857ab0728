/*
 * Prepares the options of a call and describes its failure for the log.
 */
#include "net/calls/call_utils.h"

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "net/metadata/grpc_extensions.h"
#include "support/common/i_logger.h"

namespace game::net::Utils {

using namespace engine;

// A fixed point in time, so it has to be taken when the call starts: time spent waiting before
// that would count against the timeout.
std::chrono::system_clock::time_point GetDeadline(int timeout) {
    return std::chrono::system_clock::now() + std::chrono::milliseconds(timeout);
}

CallOptions MakeCallOptions(const Metadata& metadata, std::optional<std::chrono::system_clock::time_point> deadline) {
    for (const auto& [key, value] : metadata) {
        if (!GrpcExtensions::FitsIntoHeader(value)) throw DataError(key, "a header takes printable ASCII only");
    }
    return {metadata, deadline};
}

std::string SerializeTrailers(const RpcException& rpcError) {
    std::vector<std::string> trailers;
    for (const auto& [key, value] : rpcError.Status.Trailers) {
        // Binary values are shown by size only: three bytes under "x-bin" give "x-bin=3 bytes".
        trailers.push_back(key + "=" + (key.ends_with("-bin") ? Format("{0} bytes", value.size()) : value));
    }
    return "Trailers(" + Join(trailers, "; ") + ")";
}

void LogException(std::string_view logTag, ILogger* logger, const RpcException& rpcError) {
    if (logger) logger->Debug(logTag, Format("RpcException <{0}|{1}>", rpcError.what(), SerializeTrailers(rpcError)));
}

}  // namespace game::net::Utils
