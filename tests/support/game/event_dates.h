#pragma once

#include <string_view>

#include "engine/time/time_span.h"

class GameRun;

// The time until the event's next run begins by its dates.
engine::TimeSpan UntilStartOf(GameRun& run, std::string_view event);
