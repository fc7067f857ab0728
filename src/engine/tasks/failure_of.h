#pragma once

#include <exception>

#include "engine/tasks/task.h"

namespace engine {

// Returns the exception of a failed task, or null. Used where the error handling must wait, as a catch block can't.
// TaskCancelled is passed on.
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
