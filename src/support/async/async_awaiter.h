#pragma once

#include "support/async/tasks.h"

namespace game::support {

// The result of an operation whose await never fails: a failure is logged and gives T(). The awaiting code continues on
// the game's thread.
template <class T = void>
class AsyncAwaiter {
public:
    explicit AsyncAwaiter(engine::Task<T> task) : _task(Tasks::Catch(std::move(task))) {}
    // Complete as soon as the waiter returns false.
    explicit AsyncAwaiter(Tasks::Condition waiter)
    requires std::is_void_v<T>
        : AsyncAwaiter(Tasks::WaitWhile(std::move(waiter))) {}

    bool IsCompleted() const { return _task.IsFinished(); }
    // Throws before completion. Waiting here would block the frames that complete it.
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

// For an operation of the engine, which is a task already. Here, too, the await never fails.
template <class T>
AsyncAwaiter<T> GetAwaiter(engine::Task<T> operation) {
    return AsyncAwaiter<T>(std::move(operation));
}

}  // namespace game::support
