#pragma once

#include "engine/events/event.h"
#include "engine/time/date_time.h"
#include "save/store/section_provider.h"

namespace game {

struct ClockData {
    engine::DateTime Game;    // the game's time when this was updated
    engine::TimeSpan Offset;  // how far it was ahead of the device's date
    int64_t DeviceStart = 0;  // identifies the device's start, from which its uptime counts
    engine::TimeSpan DeviceUptime;
    bool IsDateKnown = false;  // the network has told the device the date since that start
    engine::TimeSpan Played;   // for how long the game has been open, over all starts
    engine::DateTime Begun;    // tells one game from another; empty in games from before this field
    RECORD(ClockData, Game, Offset, DeviceStart, DeviceUptime, IsDateKnown, Played, Begun)
};

// The game's time, by which every saved date, countdown and calendar is measured. It follows the device's date, and
// runs on by itself where that is wrong. So it never goes back, and nothing saved lies in its future.
//
// When the date is set back, the player loses nothing. If it stays there, the game's midnight moves back to the
// device's while the player is away, which takes a day at most from that time. The game stays whole days ahead.
//
// A device that was off may start with an old date. The time away counts as soon as the device learns the right date.
// If it knew the date already and the player sets it ahead, the game ignores that until the network confirms the date.
// Once the date is right again, the game follows it, and the real time away counts.
//
// If the device was off, a wrong date ahead can't be told from an absence, and counts as one: see SaveBeforeLeap.
class GameClock final : public SectionProvider<ClockData, "Clock"> {
public:
    engine::DateTime Now();
    engine::DateTime LocalNow() { return Now().ToLocal(); }

    // Raised when more than a day has passed while the game was open: the device slept, or its date is wrong.
    engine::Event<> Leapt;

    // False for a save from before this clock. ContinueFrom then gives it the time that the save had reached.
    bool IsLoaded() const { return _isLoaded; }
    void ContinueFrom(engine::DateTime moment);

    // True when the device was started again after the loaded save was written. Until the next save, a date that is set
    // ahead would count as an absence.
    bool NeedsSaving() { return Now(), Data->DeviceStart != _loadedStart; }

    // How much game time would pass if this save were loaded now.
    static engine::TimeSpan PassedSince(const ClockData& saved);

    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    bool _isLoaded = false;
    bool _hasRun = false;  // since it was loaded
    int64_t _loadedStart = 0;
};

}  // namespace game
