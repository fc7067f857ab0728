#pragma once

#include "engine/tasks/cancel.h"
#include "engine/tasks/first_of.h"

namespace game::support {

// Calls back when the token is cancelled, for as long as this object exists.
class CancelRegistration {
public:
    CancelRegistration(engine::CancelToken token, std::function<void()> callback)
        : _token(std::move(token)), _id(_token.OnCancelled(std::move(callback))) {}
    ~CancelRegistration() { _token.Remove(_id); }
    CancelRegistration(const CancelRegistration&) = delete;

private:
    const engine::CancelToken _token;
    const engine::ListenerId _id;
};

// Ends like the task, or cancelled if the token is cancelled first. The task continues in any case.
template <class T>
engine::Task<T> WaitForComplete(engine::Task<T> task, engine::CancelToken token) {
    if (!task.IsFinished()) {
        engine::TaskSource<> givenUp;
        CancelRegistration registration(token, [givenUp] { givenUp.TryCancel(); });
        engine::Task<size_t> first = engine::FirstOf(task, givenUp.Task());
        co_await first;
    }
    co_return co_await task;
}

}  // namespace game::support
