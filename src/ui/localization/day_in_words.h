#pragma once

#include <string>

#include "engine/time/date_time.h"

namespace game {

// "17 March" in the player's language and time zone, with the year if it isn't the present one.
std::string DayInWords(engine::DateTime date);

}  // namespace game
