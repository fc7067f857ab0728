#pragma once

#include "engine/events/event.h"
#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct ClockData {
    engine::DateTime Game;    // how far the game has come
    engine::TimeSpan Offset;  // what that was ahead of the device's date
    int64_t DeviceStart = 0;  // which start of the device it was, and for how long it had been on
    engine::TimeSpan DeviceUptime;
    bool IsDateKnown = false;  // the network has told the device the date since that start
    engine::TimeSpan Played;   // for how long the game has been open, over all starts
    engine::DateTime Begun;    // tells one game from another; none in those from before it
    RECORD(ClockData, Game, Offset, DeviceStart, DeviceUptime, IsDateKnown, Played, Begun)
};

// The game's time: what every saved date, countdown and calendar is measured by. It follows the device's date, and runs
// on where that is wrong. So it never goes back, and nothing saved lies in its future.
//
// A date that is set back takes nothing away. Where it stays, the game's midnight comes back to the real one while the
// player is away, which costs him a day at most; whole days ahead remain.
//
// A device that was off may come up with an old date. The days away count as soon as it learns the right one. If it
// knew the date already, one that the player sets ahead gives nothing and ends nothing until the network confirms it.
// Once the date is right again, it counts, with the time for which the player was really away.
//
// A wrong date that is ahead when the device has been off can't be told from an absence, and counts as one: see
// SaveBeforeLeap.
class GameClock final : public SectionProvider<ClockData, "Clock"> {
public:
    engine::DateTime Now();
    engine::DateTime LocalNow() { return Now().ToLocal(); }

    // More than a day has passed while the game was open: the device slept, or a wrong date looks as if it had.
    engine::Event<> Leapt;

    // False for a save from before this clock: that goes on from the moment to which it had come.
    bool IsLoaded() const { return _isLoaded; }
    void ContinueFrom(engine::DateTime moment);

    // The device has started anew since the save that was loaded. Until the next, a date that is set ahead would count
    // as an absence.
    bool NeedsSaving() { return Now(), Data->DeviceStart != _loadedStart; }

    // What would pass for the game of that save if it went on now.
    static engine::TimeSpan PassedSince(const ClockData& saved);

    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    bool _isLoaded = false;
    bool _hasRun = false;  // since it was loaded
    int64_t _loadedStart = 0;
};

}  // namespace game
