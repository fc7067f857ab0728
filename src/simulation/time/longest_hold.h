#pragma once

#include "engine/time/time_span.h"

namespace game {

// A clock that is set back holds energy and jobs until it has caught up, so that nothing is gained by changing it. One
// that was a year ahead and is set right holds them no longer than this.
inline constexpr engine::TimeSpan kLongestHold{engine::TimeSpan::kTicksPerDay};

}  // namespace game
