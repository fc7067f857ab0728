#pragma once

#include <exception>

#include "engine/tasks/task.h"

namespace engine {

// For a failure that is answered with more waiting, which a catch block can't do. Null when the task succeeds. A
// cancellation is no failure: it passes.
inline Task<std::exception_ptr> FailureOf(Task<> task) {
    try {
        co_await task;
    } catch (const TaskCancelled&) {
        throw;
    } catch (...) {
        co_return std::current_exception();
    }
    co_return nullptr;
}

}  // namespace engine
