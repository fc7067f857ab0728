#pragma once

#include "engine/time/date_time.h"

namespace game {

struct PersistentGameStateData;

// Saves from before GameClock may hold times of a clock that was ahead. What began then begins now: a house was kept
// from its goods, and a level's timers stood, until that date had come.
void MendFutureTimes(PersistentGameStateData& level, engine::DateTime now);

}  // namespace game
