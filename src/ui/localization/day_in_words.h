#pragma once

#include <string>

#include "engine/time/date_time.h"

namespace game {

// "17 March" in the player's language and time zone. The year is added if it isn't the current one.
std::string DayInWords(engine::DateTime date);

}  // namespace game
