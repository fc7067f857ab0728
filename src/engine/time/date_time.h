#pragma once

#include <compare>
#include <cstdint>
#include <string_view>

#include "engine/records/text_form.h"
#include "engine/time/time_span.h"

namespace engine {

enum class DateTimeKind : uint8_t { Unspecified, Utc, Local };

// A date with its time of day, in steps of 100 ns since 1 January of the year 1. Comparisons and differences use only
// this number, whatever the kind of the dates is. Sums are limited to the least and the greatest date, so these two can
// mean "never yet" and "never".
class DateTime {
public:
    // The least date.
    constexpr DateTime() = default;
    // A number outside of the calendar gives the nearest date.
    constexpr explicit DateTime(int64_t ticks, DateTimeKind kind = DateTimeKind::Unspecified)
        : _ticks(ticks < 0                ? 0
                 : ticks > kGreatestTicks ? kGreatestTicks
                                          : ticks),
          _kind(static_cast<uint64_t>(kind)) {}
    // Throws std::out_of_range for a day or a time that doesn't exist.
    static DateTime FromDate(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                             DateTimeKind kind = DateTimeKind::Unspecified);
    static DateTime FromUnixSeconds(double seconds);

    static constexpr DateTime Least() { return {}; }
    static constexpr DateTime Greatest() { return DateTime(kGreatestTicks); }

    constexpr int64_t Ticks() const { return static_cast<int64_t>(_ticks); }
    constexpr DateTimeKind Kind() const { return static_cast<DateTimeKind>(_kind); }
    constexpr DateTime WithKind(DateTimeKind kind) const { return DateTime(Ticks(), kind); }
    // Converts between UTC and the device's time zone. An unspecified date counts as one of the other kind.
    DateTime ToUtc() const;
    DateTime ToLocal() const;

    int Year() const;
    int Month() const;
    int Day() const;
    int DayOfYear() const;
    // 0 is Sunday.
    constexpr int DayOfWeek() const { return static_cast<int>((Ticks() / TimeSpan::kTicksPerDay + 1) % 7); }
    constexpr TimeSpan TimeOfDay() const { return {Ticks() % TimeSpan::kTicksPerDay}; }
    constexpr int Hour() const { return TimeOfDay().Hours(); }
    constexpr int Minute() const { return TimeOfDay().Minutes(); }
    constexpr int Second() const { return TimeOfDay().Seconds(); }
    // Midnight of the same day.
    constexpr DateTime Date() const { return *this - TimeOfDay(); }

    constexpr DateTime operator+(TimeSpan span) const { return DateTime((TimeSpan{Ticks()} + span).Ticks, Kind()); }
    constexpr DateTime operator-(TimeSpan span) const { return DateTime((TimeSpan{Ticks()} - span).Ticks, Kind()); }
    constexpr TimeSpan operator-(DateTime o) const { return {Ticks() - o.Ticks()}; }
    constexpr DateTime& operator+=(TimeSpan span) { return *this = *this + span; }
    constexpr DateTime& operator-=(TimeSpan span) { return *this = *this - span; }
    constexpr auto operator<=>(DateTime o) const { return Ticks() <=> o.Ticks(); }
    constexpr bool operator==(DateTime o) const { return Ticks() == o.Ticks(); }

private:
    static constexpr int64_t kGreatestTicks = 3'155'378'975'999'999'999;  // the last tick of the year 9999

    uint64_t _ticks : 62 = 0;
    uint64_t _kind : 2 = 0;
};

// 2024-05-17T08:30:00.25Z: up to seven digits of a second, then "Z" (UTC), an offset (local) or nothing (unspecified).
template <>
struct TextForm<DateTime> {
    static FixedText<40> Write(DateTime date);
    // With an offset, the result is in the device's time zone.
    static bool Read(DateTime& date, std::string_view text);
};

}  // namespace engine
