#pragma once

#include "engine/time/time_span.h"

namespace game {

// What the display of a timer shows.
struct TimeInfo {
    engine::TimeSpan TotalTime;
    engine::TimeSpan TimeLeft;

    bool operator==(const TimeInfo&) const = default;
};

}  // namespace game
