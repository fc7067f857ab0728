#pragma once

#include <cstdint>

#include "engine/records/describe.h"

namespace game {

// Which messages a logger lets through. The levels are independent bits, not a threshold.
enum class LogLevel : int32_t { None = 0, Error = 1, Warning = 2, Info = 4, Debug = 8, WarningAndError = 3, All = 15 };
ENUM_NAMES(LogLevel, None, Error, Warning, Info, Debug, WarningAndError, All)

constexpr LogLevel operator&(LogLevel a, LogLevel b) {
    return static_cast<LogLevel>(static_cast<int32_t>(a) & static_cast<int32_t>(b));
}
constexpr LogLevel operator|(LogLevel a, LogLevel b) {
    return static_cast<LogLevel>(static_cast<int32_t>(a) | static_cast<int32_t>(b));
}
constexpr bool Has(LogLevel mask, LogLevel level) { return (mask & level) != LogLevel::None; }

}  // namespace game
