#pragma once

#include "engine/time/date_time.h"

namespace game::DateHelper {

// The time this many seconds after midnight on the given day. Whole days are dropped. Throws for a negative number.
inline engine::DateTime SecondsToDate(int seconds, engine::DateTime currentLocalTime) {
    return engine::DateTime::FromDate(currentLocalTime.Year(), currentLocalTime.Month(), currentLocalTime.Day(),
                                      seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
}

}  // namespace game::DateHelper
