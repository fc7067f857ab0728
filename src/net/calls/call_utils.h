#pragma once

#include "engine/tasks/wait.h"
#include "net/calls/call_failures.h"

namespace game {

class ILogger;

namespace net::Utils {

// In the system's time, which gRPC uses, not in the game's.
std::chrono::system_clock::time_point GetDeadline(int timeout);
// Throws a DataError for a header that would make gRPC abort the process.
CallOptions MakeCallOptions(const Metadata& metadata, std::optional<std::chrono::system_clock::time_point> deadline);
// "Trailers(a=1; b=2)"
std::string SerializeTrailers(const RpcException& rpcError);
void LogException(std::string_view logTag, ILogger* logger, const RpcException& rpcError);

// Empty when the call has ended well. Any other end, also by the token, throws an RpcException.
template <class Response>
engine::Task<std::optional<Response>> NextResponse(IRpcCall<Response>& call, engine::CancelToken token) {
    engine::Wait news = engine::Until([&call] { return call.HasNews(); }).ReturnEarlyOn(token);
    if (!co_await news) throw RpcException::Cancelled();
    std::optional<Response> response = call.Take();
    if (!response && call.Status().Code != StatusCode::Ok) throw RpcException(call.Status());
    co_return response;
}

}  // namespace net::Utils
}  // namespace game
