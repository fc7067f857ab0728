#pragma once

#include <chrono>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

// One running call, between the game and net/grpc_module. It includes none of our headers: see messages.h.
namespace game {

struct MetadataEntry {
    std::string Key;
    std::string Value;

    bool operator==(const MetadataEntry&) const = default;
};
// Headers or trailers. A key may come more than once.
using Metadata = std::vector<MetadataEntry>;

// Those that the game tells apart; every other code of the standard may come too.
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

// Gives its responses, at most one for a unary call, and then ends. It is asked, never calls back, so no other thread
// reaches the game. Destroying it cancels it.
template <class Response>
class IRpcCall {
public:
    virtual ~IRpcCall() = default;
    // A response waits, or the call has ended.
    virtual bool HasNews() const = 0;
    // After HasNews. None: the call has ended, and Status says how.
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

// What starts a call of one method.
template <class Request, class Response>
using GrpcAsyncUnaryCall = std::function<std::unique_ptr<IRpcCall<Response>>(const Request&, const CallOptions&)>;
template <class Request, class Response>
using GrpcAsyncServerStreamingCall = GrpcAsyncUnaryCall<Request, Response>;
template <class Request, class Response>
using GrpcAsyncDuplexStreamingCall = std::function<std::unique_ptr<IDuplexCall<Request, Response>>(const CallOptions&)>;

}  // namespace game
