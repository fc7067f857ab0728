#pragma once

#include <cstdint>

#include "engine/time/date_time.h"

// Whole seconds since 1 January 1970.
namespace game::UnixTimestamp {

// Rounds toward zero. A local time is read as if it were UTC.
int64_t ToUnixTimestamp(engine::DateTime date);
// In UTC. Throws std::out_of_range outside of the years 1 to 9999.
engine::DateTime ToDateTime(int64_t timestamp);

int64_t UtcNow();
// The timestamp of the local time, which differs from UtcNow by the device's offset.
int64_t Now();

}  // namespace game::UnixTimestamp
