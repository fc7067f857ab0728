#pragma once

#include "engine/time/date_time.h"

namespace game {

// A clock that is set back holds energy and jobs until it has caught up, so that nothing is gained by changing it. One
// that was a year ahead and is set right holds them no longer than this.
inline constexpr engine::TimeSpan kLongestHold{engine::TimeSpan::kTicksPerDay};

// The same for a saved date that is otherwise at most so far ahead.
inline void HoldAtMostADay(engine::DateTime& date, engine::TimeSpan furthest, engine::DateTime now) {
    if (date > now + furthest + kLongestHold) date = now + kLongestHold;
}

}  // namespace game
