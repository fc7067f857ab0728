#pragma once

#include "engine/time/date_time.h"

namespace game::DateHelper {

// So many seconds after midnight on the given day; whole days are dropped. Throws for a negative time of day.
inline engine::DateTime SecondsToDate(int seconds, engine::DateTime currentLocalTime) {
    return engine::DateTime::FromDate(currentLocalTime.Year(), currentLocalTime.Month(), currentLocalTime.Day(),
                                      seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
}

}  // namespace game::DateHelper
