#pragma once

#include <functional>

#include "engine/tasks/wait.h"

namespace game {

// Checks the condition at once, then again and again after this many milliseconds of real time.
inline engine::Task<> WaitUntil(std::function<bool()> condition, int delay) {
    while (!condition()) co_await engine::RealSeconds(delay / 1000.0);
}

}  // namespace game
