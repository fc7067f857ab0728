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
        // The winner's failure goes to whoever waits for the first; that of a later one to the log.
        if (!first.TryFail(std::current_exception())) throw;
    }
    first.TrySet(place);
}

}  // namespace detail

// The place of the task that ends first, or its failure. Of those that have ended already the first listed wins.
// The others go on.
template <class... Results>
Task<size_t> FirstOf(Task<Results>... tasks) {
    TaskSource<size_t> first;
    size_t place = 0;
    (detail::ReportEnd(std::move(tasks), place++, first).Forget(), ...);
    return first.Task();
}

}  // namespace engine
