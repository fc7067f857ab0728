/*
 * Makes durations from floating-point numbers and converts them to and from text. The factories
 * and the multiplication go through FromTicks, which rounds and limits the result. Write and Read
 * both take care of the least span, whose length doesn't fit in a positive int64_t.
 */
#include "engine/time/time_span.h"

#include <cmath>

#include "engine/time/digits.h"

namespace engine {
namespace {

// std::llround has no defined result outside of its range, so the limits are checked first. -2^63
// itself still fits. NaN gives an empty span.
TimeSpan FromTicks(double ticks) {
    if (std::isnan(ticks)) return {};
    // 2^63 is the first double that is too large for a TimeSpan.
    constexpr double kEnd = 9223372036854775808.0;
    if (ticks >= kEnd) return TimeSpan::Greatest();
    if (ticks < -kEnd) return TimeSpan::Least();
    return {std::llround(ticks)};
}

}  // namespace

TimeSpan TimeSpan::FromMilliseconds(double milliseconds) { return FromTicks(milliseconds * kTicksPerMillisecond); }
TimeSpan TimeSpan::FromSeconds(double seconds) { return FromTicks(seconds * kTicksPerSecond); }
TimeSpan TimeSpan::FromMinutes(double minutes) { return FromTicks(minutes * kTicksPerMinute); }
TimeSpan TimeSpan::FromHours(double hours) { return FromTicks(hours * kTicksPerHour); }
TimeSpan TimeSpan::FromDays(double days) { return FromTicks(days * kTicksPerDay); }
// A double holds all whole numbers only up to 2^53, about 28 years in ticks, so longer spans can
// lose some ticks.
TimeSpan TimeSpan::operator*(double factor) const { return FromTicks(static_cast<double>(Ticks) * factor); }

FixedText<32> TextForm<TimeSpan>::Write(TimeSpan span) {
    FixedText<32> text;
    uint64_t ticks = static_cast<uint64_t>(span.Ticks);
    if (span.Ticks < 0) {
        text.Add('-');
        // Unsigned, so that the least span becomes 2^63 without an overflow.
        ticks = -ticks;
    }
    if (ticks >= TimeSpan::kTicksPerDay) {
        text.AddDigits(ticks / TimeSpan::kTicksPerDay);
        text.Add('.');
    }
    text.AddDigits(ticks / TimeSpan::kTicksPerHour % 24, 2);
    text.Add(':');
    text.AddDigits(ticks / TimeSpan::kTicksPerMinute % 60, 2);
    text.Add(':');
    text.AddDigits(ticks / TimeSpan::kTicksPerSecond % 60, 2);
    if (uint64_t fraction = ticks % TimeSpan::kTicksPerSecond) {
        text.Add('.');
        text.AddDigits(fraction, 7);
    }
    return text;
}

bool TextForm<TimeSpan>::Read(TimeSpan& span, std::string_view text) {
    DigitsReader reader(text);
    bool negative = reader.Take('-');
    // Only the character after the number tells whether it means days or hours.
    int64_t days = 0;
    // In 5.03:00:00, the 5 moves to the days and 3 is the hour. Eight digits are enough for the
    // 10,675,199 days of the greatest span.
    int64_t hours = reader.Number(1, 8);
    if (reader.Take('.')) {
        days = hours;
        hours = reader.Number(2, 2);
    }
    reader.Expect(':');
    int64_t minutes = reader.NumberBelow(60);
    reader.Expect(':');
    int64_t seconds = reader.NumberBelow(60);
    int64_t fraction = reader.Fraction();
    // 30:00:00 is refused; the same length is read as 1.06:00:00.
    if (!reader.Done() || hours >= 24) return false;

    // Calculated with negative numbers, since the least span has no positive counterpart.
    int64_t rest = -(((hours * 60 + minutes) * 60 + seconds) * TimeSpan::kTicksPerSecond + fraction);
    int64_t ticks = 0;
    if (__builtin_mul_overflow(days, -TimeSpan::kTicksPerDay, &ticks)) return false;
    if (__builtin_add_overflow(ticks, rest, &ticks)) return false;
    // The least span is read only with its minus: -10675199.02:48:05.4775808.
    if (!negative && ticks == INT64_MIN) return false;
    span.Ticks = negative ? ticks : -ticks;
    return true;
}

}  // namespace engine
