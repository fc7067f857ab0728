#include "save/timers/game_clock.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "engine/records/define.h"
#include "engine/time/world_clock.h"
#include "save/constants.h"

DEFINE_RECORD(game::ClockData)

namespace game {

using namespace engine;

namespace {

constexpr TimeSpan kDay{TimeSpan::kTicksPerDay};
// A clock that is right, or was set by hand, is off by less.
constexpr TimeSpan kSlack{10 * TimeSpan::kTicksPerMinute};
// For so long after its start a device may still be about to learn the date.
constexpr TimeSpan kStart{TimeSpan::kTicksPerHour};
// Nobody is away for longer: such a date is wrong.
constexpr TimeSpan kLongestAbsence{50 * 365 * TimeSpan::kTicksPerDay};

bool IsWithin(TimeSpan span, TimeSpan limit) { return span <= limit && -span <= limit; }

bool IsPossible(DateTime date) {
    return date >= Constants::kTimeOrigin && date < Constants::kTimeOrigin + kLongestAbsence;
}

// For how long the device has been on since; none if it has started anew, or didn't know the date then.
std::optional<TimeSpan> Counted(const ClockData& last, const DeviceUptime& device) {
    const TimeSpan passed = device.Length - last.DeviceUptime;
    const bool isSameStart = device.StartId != 0 && device.StartId == last.DeviceStart && passed >= TimeSpan();
    if (!isSameStart || last.DeviceUptime < kStart || !IsPossible(last.Game - last.Offset)) return std::nullopt;
    return passed;
}

TimeSpan OffsetAt(DateTime date, std::optional<TimeSpan> counted, const ClockData& last) {
    const TimeSpan behind = last.Game - date;
    if (counted) {
        const TimeSpan set = date - (last.Game - last.Offset) - *counted;
        if (IsWithin(set, kSlack)) return last.Offset;
        const TimeSpan offset = behind + *counted;
        const bool isRight = IsWithin(offset, kSlack) || (last.Offset > kSlack && IsWithin(offset, kDay));
        return isRight ? TimeSpan() : offset;
    }
    const bool isRight = behind <= (last.Offset > kSlack ? kSlack : TimeSpan());
    if (isRight && -behind < kLongestAbsence) return {};
    return date + last.Offset - last.Game < kLongestAbsence ? last.Offset : behind;
}

// What the game's midnight is ahead of the real one.
TimeSpan BeyondWholeDays(TimeSpan offset) {
    const TimeSpan rest{std::max<int64_t>(offset.Ticks, 0) % kDay.Ticks};
    return rest < kDay - kSlack ? rest : TimeSpan();
}

}  // namespace

DateTime GameClock::Now() {
    // In this order: a device that falls asleep between the two must not seem to have had its date set.
    const DeviceUptime device = UptimeNow();
    const DateTime date = UtcNow();
    if (!Data) Data = ClockData{.Game = IsPossible(date) ? date : Constants::kTimeOrigin.WithKind(DateTimeKind::Utc)};
    ClockData& last = *Data;

    TimeSpan offset = std::max(OffsetAt(date, Counted(last, device), last), last.Game - date);
    const TimeSpan passed = date + offset - last.Game;
    if (passed > kSlack) offset -= std::min(passed, BeyondWholeDays(offset));
    const bool isOpen = std::exchange(_hasRun, true);
    const TimeSpan played = isOpen && passed <= kSlack ? passed : TimeSpan();
    last = {date + offset, offset, device.StartId, device.Length, last.Played + played};
    if (isOpen && passed > kDay) Leapt();
    return Data->Game;
}

void GameClock::ContinueFrom(DateTime moment) {
    const TimeSpan ahead = moment - Now();
    if (ahead <= TimeSpan()) return;
    Data->Game += ahead;
    Data->Offset += ahead;
}

std::string GameClock::GetData() {
    Now();
    return SectionProvider::GetData();
}

void GameClock::SetData(std::string_view jsonData) {
    SectionProvider::SetData(jsonData);
    _isLoaded = true;
    _loadedStart = Data ? Data->DeviceStart : 0;
    _hasRun = false;
}

}  // namespace game
