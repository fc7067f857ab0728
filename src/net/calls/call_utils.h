#pragma once

#include "engine/tasks/wait.h"
#include "net/calls/call_failures.h"

namespace game {

class ILogger;

namespace net::Utils {

// By the system's clock, which gRPC reads, not by the game's.
std::chrono::system_clock::time_point GetDeadline(int timeout);
// Refuses a header that gRPC would end the process over.
CallOptions MakeCallOptions(const Metadata& metadata, std::optional<std::chrono::system_clock::time_point> deadline);
// "Trailers(a=1; b=2)"
std::string SerializeTrailers(const RpcException& rpcError);
void LogException(std::string_view logTag, ILogger* logger, const RpcException& rpcError);

// None at the call's good end. Any other end is an RpcException; so is the token's, inside the cancelling call.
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
