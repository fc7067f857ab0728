#pragma once

#include <cstddef>

#include "engine/tasks/task.h"

namespace engine {
namespace detail {

template <class T>
Task<> ReportEnd(Task<T> task, size_t place, TaskSource<size_t> first) {
    try {
        co_await task;
    } catch (...) {
        // If the first task to end has failed, its exception goes to the waiting task. Later failures are logged.
        if (!first.TryFail(std::current_exception())) throw;
    }
    first.TrySet(place);
}

}  // namespace detail

// The index of the task that ends first; throws its exception if it has failed. If several have ended already, the
// first one in the list counts. The other tasks continue.
template <class... Results>
Task<size_t> FirstOf(Task<Results>... tasks) {
    TaskSource<size_t> first;
    size_t place = 0;
    (detail::ReportEnd(std::move(tasks), place++, first).Forget(), ...);
    return first.Task();
}

}  // namespace engine
