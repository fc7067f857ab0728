#pragma once

#include <exception>
#include <functional>
#include <utility>

#include "engine/log/log.h"

namespace game {

// Calls the callback if it is set.
template <class... Parameters, class... Arguments>
void SafeInvoke(const std::function<void(Parameters...)>& callback, Arguments&&... arguments) {
    if (callback) callback(std::forward<Arguments>(arguments)...);
}

// The same, but an exception of the callback is only logged.
template <class... Parameters, class... Arguments>
void TryInvoke(const std::function<void(Parameters...)>& callback, Arguments&&... arguments) {
    try {
        SafeInvoke(callback, std::forward<Arguments>(arguments)...);
    } catch (...) {
        engine::LogException(std::current_exception());
    }
}

}  // namespace game
