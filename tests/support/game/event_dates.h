#pragma once

#include <string_view>

#include "engine/time/time_span.h"

class GameRun;

// The time until an hour after the event's next run begins by its dates. By then, the last chance of the event before
// it is over.
engine::TimeSpan UntilFirstHourOf(GameRun& run, std::string_view event);
