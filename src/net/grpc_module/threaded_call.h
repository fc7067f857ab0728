/*
 * Runs one blocking gRPC call on its own thread and queues what it yields until the owner asks for
 * it. The constructor fills the context and starts the work, which hands each response to Add and
 * ends in End. The owner polls HasNews, empties the queue with Take, and reads Status once the
 * call has ended. One mutex guards the queue and the status, the only state that both threads
 * touch while the call runs.
 */
#pragma once

#include <grpcpp/client_context.h>

#include <deque>
#include <mutex>
#include <thread>

#include "net/protocol/rpc_call.h"

namespace game {

// Runs a blocking call on a thread of its own. That is cheap enough: the game makes a few calls at its start, then one
// or two a minute.
template <class Response>
class ThreadedCall final : public IRpcCall<Response> {
public:
    using Deliver = std::function<void(Response)>;
    using Work = std::function<grpc::Status(grpc::ClientContext&, const Deliver&)>;

    ThreadedCall(const CallOptions& options, Work work) {
        // Headers and deadline must be in the context before the call starts, so the thread comes
        // last.
        for (const auto& [key, value] : options.Headers) _context.AddMetadata(key, value);
        if (options.Deadline) _context.set_deadline(*options.Deadline);
        _thread = std::thread([this, work = std::move(work)] {
            End(work(_context, [this](Response response) { Add(std::move(response)); }));
        });
    }
    ~ThreadedCall() override {
        // The thread uses this object's members, so they must outlive it. Cancelling first makes a
        // pending call return early instead of holding up the join.
        _context.TryCancel();
        _thread.join();
    }

    bool HasNews() const override {
        std::lock_guard lock(_mutex);
        // True also for an ended call without responses, so a failure gets noticed.
        return _status || !_responses.empty();
    }
    std::optional<Response> Take() override {
        std::lock_guard lock(_mutex);
        if (_responses.empty()) return std::nullopt;
        Response response = std::move(_responses.front());
        _responses.pop_front();
        return response;
    }
    // Throws std::bad_optional_access while the call is still running.
    RpcStatus Status() const override {
        std::lock_guard lock(_mutex);
        return _status.value();
    }

private:
    void Add(Response response) {
        std::lock_guard lock(_mutex);
        _responses.push_back(std::move(response));
    }
    void End(const grpc::Status& end) {
        RpcStatus status{static_cast<StatusCode>(end.error_code()), end.error_message()};
        // Trailing metadata can be read only after the call has finished. Its strings belong to
        // the context and needn't end in a zero, so they are copied by length.
        for (const auto& [key, value] : _context.GetServerTrailingMetadata()) {
            status.Trailers.push_back({{key.data(), key.size()}, {value.data(), value.size()}});
        }
        std::lock_guard lock(_mutex);
        _status = std::move(status);
    }

    grpc::ClientContext _context;
    mutable std::mutex _mutex;
    std::deque<Response> _responses;
    std::optional<RpcStatus> _status;
    std::thread _thread;
};

}  // namespace game
