#pragma once

#include "engine/time/date_time.h"

namespace game {

struct PersistentGameStateData;

// Saves from before GameClock may hold start times in the future, from a clock that was ahead. This sets them to now.
// Otherwise houses wouldn't produce, and a level's timers would stand still, until that date.
void MendFutureTimes(PersistentGameStateData& level, engine::DateTime now);

}  // namespace game
