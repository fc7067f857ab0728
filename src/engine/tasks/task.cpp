/*
 * Ends tasks: Fail stores the exception before Finish settles the status and resumes the waiters,
 * and End runs when the last holder lets go.
 */
#include "engine/tasks/task.h"

#include "engine/log/log.h"

namespace engine {
namespace detail {
namespace {

bool IsCancellation(const std::exception_ptr& failure) {
    try {
        if (failure) std::rethrow_exception(failure);
    } catch (const TaskCancelled&) {
        return true;
    } catch (...) {
    }
    return false;
}

}  // namespace

void TaskState::Finish(TaskStatus status) {
    // A stored TaskCancelled overrides the given status, so even Fail leads to Cancelled, which
    // End doesn't log.
    Status = IsCancellation(Failure) ? TaskStatus::Cancelled : status;
    // The list is detached first, so the loop below touches no member of this state while
    // coroutines run.
    Waiter* waiter = std::exchange(_first, nullptr);
    _last = nullptr;
    while (waiter) {
        // Read before, since the waiter is destroyed when its coroutine continues.
        Waiter* next = waiter->Next;
        waiter->Coroutine.resume();
        waiter = next;
    }
}

void TaskState::Fail(std::exception_ptr failure) {
    Failure = std::move(failure);
    Finish(TaskStatus::Failed);
}

void TaskState::End() {
    if (Status == TaskStatus::Failed && !_isObserved) LogException(Failure);
    Destroy();
}

}  // namespace detail

Task<> DoneTask() {
    // All callers share this one finished state.
    static const Task<> done = [] {
        TaskSource<> source;
        source.TrySet();
        return source.Task();
    }();
    return done;
}

}  // namespace engine
