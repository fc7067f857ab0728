#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "engine/tasks/task.h"

namespace engine {

// What a local stand-in answers: the set value at once, or, without one, nothing until Give is called.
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
