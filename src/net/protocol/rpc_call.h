#pragma once

#include <chrono>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

// A running call, between the game and net/grpc_module. This header may include none of ours: see messages.h.
namespace game {

struct MetadataEntry {
    std::string Key;
    std::string Value;

    bool operator==(const MetadataEntry&) const = default;
};
// Headers or trailers. A key may come more than once.
using Metadata = std::vector<MetadataEntry>;

// The codes that the game handles. Every other code of the gRPC standard may come, too.
enum class StatusCode { Ok = 0, Cancelled = 1, DeadlineExceeded = 4, FailedPrecondition = 9, Unavailable = 14 };

struct RpcStatus {
    StatusCode Code = StatusCode::Ok;
    std::string Detail;
    Metadata Trailers;
};

struct CallOptions {
    Metadata Headers;
    std::optional<std::chrono::system_clock::time_point> Deadline;
};

// Delivers the responses of a call, at most one for a unary call. The game polls it, so that no other thread ever calls
// into the game. Destroying it cancels the call.
template <class Response>
class IRpcCall {
public:
    virtual ~IRpcCall() = default;
    // Whether a response has come or the call has ended.
    virtual bool HasNews() const = 0;
    // To be called once HasNews is true. Empty when the call has ended; Status then tells how.
    virtual std::optional<Response> Take() = 0;
    virtual RpcStatus Status() const = 0;
};

template <class Request>
class IRequestStream {
public:
    virtual ~IRequestStream() = default;
    virtual void Write(Request request) = 0;
    virtual void Complete() = 0;
};

template <class Request, class Response>
class IDuplexCall : public IRpcCall<Response>, public IRequestStream<Request> {};

// The function that starts a call of one method.
template <class Request, class Response>
using GrpcAsyncUnaryCall = std::function<std::unique_ptr<IRpcCall<Response>>(const Request&, const CallOptions&)>;
template <class Request, class Response>
using GrpcAsyncServerStreamingCall = GrpcAsyncUnaryCall<Request, Response>;
template <class Request, class Response>
using GrpcAsyncDuplexStreamingCall = std::function<std::unique_ptr<IDuplexCall<Request, Response>>(const CallOptions&)>;

}  // namespace game
