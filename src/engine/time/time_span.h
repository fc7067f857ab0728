/*
 * Defines a duration as one signed number of ticks, from which the units, the clock parts and the
 * arithmetic are calculated. Sums and differences stop at the ends of the range instead of
 * wrapping, and DateTime relies on this before it applies its own narrower limits.
 */
#pragma once

#include <compare>
#include <cstdint>
#include <string_view>

#include "engine/records/text_form.h"

namespace engine {

// A duration in steps of 100 ns. Sums are limited to the least and the greatest value.
struct TimeSpan {
    // Any value is valid. The range is about 29,000 years in both directions.
    int64_t Ticks = 0;

    // The larger units build on this one in 64 bits, since a day has 864,000,000,000 ticks, too
    // many for a 32-bit int.
    static constexpr int64_t kTicksPerMillisecond = 10'000;
    static constexpr int64_t kTicksPerSecond = 1000 * kTicksPerMillisecond;
    static constexpr int64_t kTicksPerMinute = 60 * kTicksPerSecond;
    static constexpr int64_t kTicksPerHour = 60 * kTicksPerMinute;
    static constexpr int64_t kTicksPerDay = 24 * kTicksPerHour;

    static constexpr TimeSpan Least() { return {INT64_MIN}; }
    static constexpr TimeSpan Greatest() { return {INT64_MAX}; }
    // Rounds to the nearest tick.
    static TimeSpan FromMilliseconds(double milliseconds);
    // Numbers out of range give Least() or Greatest(), and NaN gives an empty span.
    static TimeSpan FromSeconds(double seconds);
    static TimeSpan FromMinutes(double minutes);
    static TimeSpan FromHours(double hours);
    static TimeSpan FromDays(double days);

    // The whole length in one unit.
    constexpr double TotalMilliseconds() const { return static_cast<double>(Ticks) / kTicksPerMillisecond; }
    constexpr double TotalSeconds() const { return static_cast<double>(Ticks) / kTicksPerSecond; }
    constexpr double TotalMinutes() const { return static_cast<double>(Ticks) / kTicksPerMinute; }
    constexpr double TotalHours() const { return static_cast<double>(Ticks) / kTicksPerHour; }
    constexpr double TotalDays() const { return static_cast<double>(Ticks) / kTicksPerDay; }

    // The parts as a clock shows them. In a negative span, all are negative.
    constexpr int Days() const { return static_cast<int>(Ticks / kTicksPerDay); }
    // 26 hours give 1 day and 2 hours. Division cuts toward zero, so -90 minutes give -1 hour and
    // -30 minutes.
    constexpr int Hours() const { return static_cast<int>(Ticks / kTicksPerHour % 24); }
    constexpr int Minutes() const { return static_cast<int>(Ticks / kTicksPerMinute % 60); }
    constexpr int Seconds() const { return static_cast<int>(Ticks / kTicksPerSecond % 60); }
    constexpr int Milliseconds() const { return static_cast<int>(Ticks / kTicksPerMillisecond % 1000); }

    // Uses the limited subtraction, so -Least() gives Greatest() instead of overflowing.
    constexpr TimeSpan operator-() const { return TimeSpan{} - *this; }
    constexpr TimeSpan operator+(TimeSpan o) const {
        int64_t sum = 0;
        if (!__builtin_add_overflow(Ticks, o.Ticks, &sum)) return {sum};
        // A sum overflows only if both spans have the same sign, so one of them shows the
        // direction.
        return o.Ticks > 0 ? Greatest() : Least();
    }
    constexpr TimeSpan operator-(TimeSpan o) const {
        int64_t difference = 0;
        if (!__builtin_sub_overflow(Ticks, o.Ticks, &difference)) return {difference};
        // Taking away a positive span can only go below the least value, a negative one only above
        // the greatest.
        return o.Ticks > 0 ? Least() : Greatest();
    }
    TimeSpan operator*(double factor) const;
    constexpr double operator/(TimeSpan o) const { return static_cast<double>(Ticks) / static_cast<double>(o.Ticks); }
    constexpr TimeSpan& operator+=(TimeSpan o) { return *this = *this + o; }
    constexpr TimeSpan& operator-=(TimeSpan o) { return *this = *this - o; }
    constexpr auto operator<=>(const TimeSpan&) const = default;
};

// [-][d.]hh:mm:ss[.fffffff]
template <>
struct TextForm<TimeSpan> {
    static FixedText<32> Write(TimeSpan span);
    // When this returns false, `span` keeps its value.
    static bool Read(TimeSpan& span, std::string_view text);
};

}  // namespace engine
