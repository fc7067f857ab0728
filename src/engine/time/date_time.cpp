/*
 * Turns tick counts into calendar dates, zone times and text, and back. Calendar and TicksOfDay
 * convert whole days through std::chrono, whose day 0 is 1 January 1970; the getters, FromDate and
 * the text form build on them. Changes between UTC and local time ask the C library for the offset
 * at that moment, so daylight saving is included.
 */
#include "engine/time/date_time.h"

#include <chrono>
#include <cmath>
#include <ctime>
#include <stdexcept>

#include "engine/time/digits.h"

namespace engine {
namespace {

using std::chrono::year_month_day;

// 1969 years of 365 days make 718,685 days, and their 477 leap days bring this to 719,162.
constexpr int64_t kDaysToUnix = 719'162;  // from 1 January of the year 1 to 1 January 1970
constexpr int64_t kUnixTicks = kDaysToUnix * TimeSpan::kTicksPerDay;

// Ticks are never negative, so the division rounds down to midnight even before 1970: the last
// tick of 1969 gives 719,161 - 719,162 = -1, which is 31 December.
year_month_day Calendar(DateTime date) {
    int64_t days = date.Ticks() / TimeSpan::kTicksPerDay - kDaysToUnix;
    return std::chrono::sys_days(std::chrono::days(days));
}

int64_t TicksOfDay(year_month_day day) {
    return (std::chrono::sys_days(day).time_since_epoch().count() + kDaysToUnix) * TimeSpan::kTicksPerDay;
}

// std::chrono also knows the year 0 and years after 9999, which DateTime can't hold.
bool Exists(year_month_day day) { return day.ok() && int(day.year()) >= 1 && int(day.year()) <= 9999; }

// How far the device's clock is ahead of UTC at a moment.
TimeSpan ZoneOffset(DateTime utc) {
    time_t seconds = (utc.Ticks() - kUnixTicks) / TimeSpan::kTicksPerSecond;
    tm local{};
    localtime_r(&seconds, &local);
    return {local.tm_gmtoff * TimeSpan::kTicksPerSecond};
}

// The same for a time in the device's time zone.
TimeSpan ZoneOffsetAtLocal(DateTime local) {
    // The offset depends on the UTC moment, which isn't known yet. The local time read as UTC
    // gives a near guess, and the second lookup corrects it around a clock change. If clocks go
    // from +1 to +2 hours at 01:00 UTC, 01:30 local first gives +2, then 23:30 UTC gives +1.
    TimeSpan guess = ZoneOffset(local);
    return ZoneOffset(local - guess);
}

}  // namespace

DateTime DateTime::FromDate(int year, int month, int day, int hour, int minute, int second, DateTimeKind kind) {
    year_month_day date{std::chrono::year(year), std::chrono::month(month), std::chrono::day(day)};
    auto inside = [](int value, int end) { return value >= 0 && value < end; };
    // The month and day of std::chrono have no sign, so negative numbers are refused by the
    // original values.
    if (month < 0 || day < 0 || !Exists(date) || !inside(hour, 24) || !inside(minute, 60) || !inside(second, 60)) {
        throw std::out_of_range("there is no such date or time of day");
    }
    return DateTime(TicksOfDay(date) + ((hour * 60 + minute) * 60 + second) * TimeSpan::kTicksPerSecond, kind);
}

DateTime DateTime::FromUnixSeconds(double seconds) {
    return DateTime(kUnixTicks, DateTimeKind::Utc) + TimeSpan::FromSeconds(seconds);
}

DateTime DateTime::ToUtc() const {
    if (Kind() == DateTimeKind::Utc) return *this;
    return (*this - ZoneOffsetAtLocal(*this)).WithKind(DateTimeKind::Utc);
}

DateTime DateTime::ToLocal() const {
    if (Kind() == DateTimeKind::Local) return *this;
    return (*this + ZoneOffset(*this)).WithKind(DateTimeKind::Local);
}

int DateTime::Year() const { return static_cast<int>(Calendar(*this).year()); }
int DateTime::Month() const { return static_cast<int>(static_cast<unsigned>(Calendar(*this).month())); }
int DateTime::Day() const { return static_cast<int>(static_cast<unsigned>(Calendar(*this).day())); }
int DateTime::DayOfYear() const {
    year_month_day first{Calendar(*this).year(), std::chrono::January, std::chrono::day(1)};
    // Noon on 1 February is 31.5 days after the year's first midnight, cut to 31, so it is day 32.
    return static_cast<int>((Ticks() - TicksOfDay(first)) / TimeSpan::kTicksPerDay) + 1;
}

FixedText<40> TextForm<DateTime>::Write(DateTime date) {
    FixedText<40> text;
    year_month_day day = Calendar(date);
    text.AddDigits(static_cast<int>(day.year()), 4);
    text.Add('-');
    text.AddDigits(static_cast<unsigned>(day.month()), 2);
    text.Add('-');
    text.AddDigits(static_cast<unsigned>(day.day()), 2);
    text.Add('T');
    text.AddDigits(date.Hour(), 2);
    text.Add(':');
    text.AddDigits(date.Minute(), 2);
    text.Add(':');
    text.AddDigits(date.Second(), 2);
    if (int64_t fraction = date.Ticks() % TimeSpan::kTicksPerSecond) {
        text.Add('.');
        // 2,500,000 ticks give 2500000, then 25. The fraction isn't 0, so the loop stops at
        // another digit.
        text.AddDigits(fraction, 7);
        while (text.Last() == '0') text.RemoveLast();
    }
    if (date.Kind() == DateTimeKind::Utc) text.Add('Z');
    if (date.Kind() == DateTimeKind::Local) {
        int minutes = static_cast<int>(ZoneOffsetAtLocal(date).TotalMinutes());
        // The sign is written apart, since an offset of -30 minutes has 0 hours and would lose it.
        text.Add(minutes < 0 ? '-' : '+');
        text.AddDigits(std::abs(minutes) / 60, 2);
        text.Add(':');
        text.AddDigits(std::abs(minutes) % 60, 2);
    }
    return text;
}

// Reads all pieces before it checks, since the reader remembers a failure. `date` changes only on
// success.
bool TextForm<DateTime>::Read(DateTime& date, std::string_view text) {
    DigitsReader reader(text);
    int year = static_cast<int>(reader.Number(4, 4));
    reader.Expect('-');
    auto month = static_cast<unsigned>(reader.Number(2, 2));
    reader.Expect('-');
    auto day = static_cast<unsigned>(reader.Number(2, 2));
    reader.Expect('T');
    int64_t seconds = reader.NumberBelow(24) * 3600;
    reader.Expect(':');
    seconds += reader.NumberBelow(60) * 60;
    reader.Expect(':');
    seconds += reader.NumberBelow(60);
    int64_t fraction = reader.Fraction();

    DateTimeKind kind = DateTimeKind::Unspecified;
    int64_t offset = 0;
    if (reader.Take('Z')) {
        kind = DateTimeKind::Utc;
    } else if (reader.Next() == '+' || reader.Next() == '-') {
        kind = DateTimeKind::Local;
        bool behind = reader.Take('-');
        if (!behind) reader.Take('+');
        offset = reader.NumberBelow(24) * 60;
        reader.Expect(':');
        offset = (offset + reader.NumberBelow(60)) * (behind ? -TimeSpan::kTicksPerMinute : TimeSpan::kTicksPerMinute);
    }
    year_month_day calendar{std::chrono::year(year), std::chrono::month(month), std::chrono::day(day)};
    if (!reader.Done() || !Exists(calendar)) return false;

    date = DateTime(TicksOfDay(calendar) + seconds * TimeSpan::kTicksPerSecond + fraction, kind);
    if (kind == DateTimeKind::Local) {
        // The clock time minus its offset is UTC. It needs that kind, as ToLocal returns a local
        // date unchanged. 10:00+02:00 is 08:00 UTC, so a device at +01:00 gets 09:00.
        date = (date.WithKind(DateTimeKind::Utc) - TimeSpan{offset}).ToLocal();
    }
    return true;
}

}  // namespace engine
