#pragma once

#include <functional>
#include <stdexcept>

#include "engine/log/log.h"
#include "engine/tasks/wait.h"
#include "support/common/timer.h"
#include "support/operations/operation_result.h"

// Waits that check their condition once a frame, and ways to catch a task's failure. Time limits are measured by the
// device's clock.
namespace game::support::Tasks {

using Condition = std::function<bool()>;

class TimeoutException : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

struct WaitOutcome {
    bool IsTimeout = false;
    bool IsCancelled = false;

    bool operator==(const WaitOutcome&) const = default;
};

template <class T>
struct TimedResult {
    bool IsTimeout = false;
    T Result{};
};

engine::Task<> WaitWhile(Condition waiter);
engine::Task<> WaitUntil(Condition waiter);
engine::Task<WaitOutcome> WaitWhileOrTimeout(Condition waiter, engine::TimeSpan timeout, engine::CancelToken token);
// Waits for at most 30 seconds.
engine::Task<WaitOutcome> WaitWhileOrTimeout(Condition waiter, engine::CancelToken token);
engine::Task<WaitOutcome> WaitUntilOrTimeout(Condition waiter, engine::TimeSpan timeout, engine::CancelToken token);
// Waits while the waiter returns true. Fails with a TimeoutException.
engine::Task<> WaitOrThrow(Condition waiter, engine::TimeSpan timeout);

// The limit is checked first, so it wins over a task that ends at the same time. After a timeout the task continues.
template <class T>
engine::Task<TimedResult<T>> WaitOrTimeout(engine::Task<T> task, engine::TimeSpan timeout) {
    Condition hasEnded = [&task] { return task.IsFinished(); };
    WaitOutcome outcome = co_await WaitUntilOrTimeout(hasEnded, timeout, engine::CancelToken());
    TimedResult<T> result{outcome.IsTimeout};
    if (!outcome.IsTimeout) result.Result = co_await task;
    co_return result;
}

// The outcome of the first task, also a failure, if it ends in time. Otherwise that of the second.
template <class T>
engine::Task<T> PrimaryOrSecondary(engine::Task<T> primary, engine::Task<T> secondary, engine::TimeSpan timeout) {
    TimedResult<T> first = co_await WaitOrTimeout(primary, timeout);
    if (first.IsTimeout) co_return co_await secondary;
    co_return std::move(first.Result);
}

// Never fails: a failure is logged, a cancellation isn't, and both give T().
template <class T>
engine::Task<T> Catch(engine::Task<T> task) {
    try {
        co_return co_await task;
    } catch (const engine::TaskCancelled&) {
    } catch (...) {
        engine::LogException(std::current_exception());
    }
    co_return T();
}

// Never fails, and logs nothing.
template <class T>
engine::Task<OperationResult<T>> CatchAsync(engine::Task<T> task) {
    try {
        T result = co_await task;
        co_return OperationResult<T>(std::move(result));
    } catch (const engine::TaskCancelled&) {
        co_return OperationResult<T>(T(), false, "TaskCanceledException");
    } catch (const std::exception& failure) {
        co_return OperationResult<T>(T(), false, failure.what());
    }
}

}  // namespace game::support::Tasks
