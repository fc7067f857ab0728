#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/tasks/task.h"
#include "save/store/i_data_storage.h"
#include "save/timers/game_clock.h"

namespace game {

struct SaveAtLeap {
    ClockData Clock;
    int64_t ProfileVersion = 0;
    std::string Data;
    RECORD(SaveAtLeap, Clock, ProfileVersion, Data)

    // Not when the player has moved his save away and begun anew.
    bool IsOfSameGameAs(const SaveAtLeap& other) const { return Clock.Begun == other.Clock.Begun; }
    bool CameBefore(const SaveAtLeap& later) const {
        return IsOfSameGameAs(later) && Clock.Played <= later.Clock.Played && Clock.Game < later.Clock.Game;
    }
};

// The save that the player has left, or didn't go to, when he was asked. He can have it until he is asked again.
struct OtherSave {
    SaveAtLeap Save;
    engine::TimeSpan Played;  // of the one that he plays, when he answered
    bool IsWanted = false;    // the next start goes on from it
    bool IsAskedTwice = false;
    RECORD(OtherSave, Save, Played, IsWanted, IsAskedTwice)
};

// The saves that may take the last one's place when its date was wrong.
class SavesAtLeaps {
public:
    explicit SavesAtLeaps(IDataStorage& storage) : _storage(storage) {}

    // None for a new game, and for a save from before GameClock.
    engine::Task<std::optional<SaveAtLeap>> Last();

    engine::Task<std::vector<SaveAtLeap>> Kept();
    engine::Task<> Keep(std::vector<SaveAtLeap> saves);

    engine::Task<std::optional<OtherSave>> Other();
    // In place of all that were kept.
    void SetOther(const OtherSave& other);
    // Nobody will ask for it any more.
    engine::Task<> LeaveACopyOf(OtherSave other);

    // Puts a save in place of the last one.
    void GoTo(const SaveAtLeap& save, const SaveAtLeap& last) { Replace(last, save, {}); }
    // The last one becomes the other, or a copy once he has been asked twice.
    engine::Task<> GoTo(OtherSave other, SaveAtLeap last);

private:
    engine::Task<> RemoveOther();
    template <class Record>
    engine::Task<Record> Read(std::string_view key);
    void Replace(const SaveAtLeap& last, const SaveAtLeap& save, std::vector<IDataStorage::Entry> entries);

    IDataStorage& _storage;
};

}  // namespace game
