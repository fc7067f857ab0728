#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "engine/tasks/task.h"

namespace engine {

// The answer of a local replacement for a platform service: the set value at once. Without a value, there is no answer
// until Give is called.
template <class T>
class Answer {
public:
    std::optional<T> AtOnce;

    explicit Answer(T atOnce) : AtOnce(std::move(atOnce)) {}

    Task<T> Ask() { return AtOnce ? DoneTask(*AtOnce) : _waiting.emplace_back().Task(); }
    void Give(const T& value) {
        for (const TaskSource<T>& waiting : std::exchange(_waiting, {})) waiting.TrySet(value);
    }

private:
    std::vector<TaskSource<T>> _waiting;
};

}  // namespace engine
