#include "support/common/unix_timestamp.h"

#include <stdexcept>
#include <string>

#include "engine/time/world_clock.h"

namespace game::UnixTimestamp {

using engine::DateTime;
using engine::TimeSpan;

namespace {
constexpr DateTime kEpoch(621'355'968'000'000'000, engine::DateTimeKind::Utc);
}

int64_t ToUnixTimestamp(DateTime date) { return (date - kEpoch).Ticks / TimeSpan::kTicksPerSecond; }

DateTime ToDateTime(int64_t timestamp) {
    if (timestamp < ToUnixTimestamp(DateTime::Least()) || timestamp > ToUnixTimestamp(DateTime::Greatest())) {
        throw std::out_of_range("the timestamp " + std::to_string(timestamp) + " lies outside of the calendar");
    }
    return kEpoch + TimeSpan{timestamp * TimeSpan::kTicksPerSecond};
}

int64_t UtcNow() { return ToUnixTimestamp(engine::UtcNow()); }

int64_t Now() { return ToUnixTimestamp(engine::LocalNow()); }

}  // namespace game::UnixTimestamp
