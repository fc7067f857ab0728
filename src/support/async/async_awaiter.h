#pragma once

#include "support/async/tasks.h"

namespace game::support {

// Carries an await that never fails: a failure is logged and gives T(). The awaiting code stays on the game's thread.
template <class T = void>
class AsyncAwaiter {
public:
    explicit AsyncAwaiter(engine::Task<T> task) : _task(Tasks::Catch(std::move(task))) {}
    // Complete once the waiter says false.
    explicit AsyncAwaiter(Tasks::Condition waiter)
    requires std::is_void_v<T>
        : AsyncAwaiter(Tasks::WaitWhile(std::move(waiter))) {}

    bool IsCompleted() const { return _task.IsFinished(); }
    // Before completion it throws: blocking would stop the frames that complete it.
    T GetResult() const {
        if (!IsCompleted()) throw std::logic_error("the awaiter has no result yet");
        if constexpr (!std::is_void_v<T>) return _task.Result();
    }
    void OnCompleted(std::function<void()> continuation) const { Continue(_task, std::move(continuation)).Forget(); }

    auto operator co_await() const { return _task.operator co_await(); }

private:
    static engine::Task<> Continue(engine::Task<T> task, std::function<void()> continuation) {
        co_await task;
        continuation();
    }

    engine::Task<T> _task;
};

template <class T = void>
class IAwaitable {
public:
    virtual ~IAwaitable() = default;
    virtual AsyncAwaiter<T> GetAwaiter() const = 0;
    auto operator co_await() const { return GetAwaiter().operator co_await(); }
};

// An operation of the engine is a task already; this one's await never fails.
template <class T>
AsyncAwaiter<T> GetAwaiter(engine::Task<T> operation) {
    return AsyncAwaiter<T>(std::move(operation));
}

}  // namespace game::support
