#pragma once

#include <string>
#include <string_view>

#include "engine/time/date_time.h"

// Formats dates and durations by a pattern. A letter stands for a part and is repeated for the least number of digits.
// Text in quotes or after a backslash is written unchanged. An invalid pattern throws a FormatError.
namespace engine {

// y year, M month, d day, H hour of 24, h hour of 12, m, s, f parts of a second; other signs stand for themselves.
std::string FormatTime(DateTime date, std::string_view pattern);
// d days, h, m, s, f parts of a second, F the same without zeros at the end; no other signs, and no minus.
std::string FormatTime(TimeSpan span, std::string_view pattern);

}  // namespace engine
