#pragma once

#include <algorithm>

#include "engine/time/time_span.h"

namespace game {

// These round a countdown to what its label shows, so that the label is written only when that changes. The result is
// never negative.

constexpr engine::TimeSpan WholeSecondsLeft(engine::TimeSpan left) {
    return {std::max<int64_t>(left.Ticks - left.Ticks % engine::TimeSpan::kTicksPerSecond, 0)};
}

// Shows days and hours, hours and minutes, or minutes and seconds.
constexpr engine::TimeSpan TwoUnitsLeft(engine::TimeSpan left) {
    if (left.Days() > 0) return {left.Ticks - left.Ticks % engine::TimeSpan::kTicksPerHour};
    if (left.Hours() > 0) return {left.Ticks - left.Ticks % engine::TimeSpan::kTicksPerMinute};
    return WholeSecondsLeft(left);
}

}  // namespace game
