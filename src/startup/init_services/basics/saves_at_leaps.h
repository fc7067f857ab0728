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

    // False if the player has begun a new game since.
    bool IsOfSameGameAs(const SaveAtLeap& other) const { return Clock.Begun == other.Clock.Begun; }
    bool CameBefore(const SaveAtLeap& later) const {
        return IsOfSameGameAs(later) && Clock.Played <= later.Clock.Played && Clock.Game < later.Clock.Game;
    }
};

// After a doubt about the date: the save that the player isn't playing. He can choose it when he is asked again.
struct OtherSave {
    SaveAtLeap Save;
    engine::TimeSpan Played;  // play time of the chosen save at the moment of the answer
    bool IsWanted = false;    // the next start loads it
    bool IsAskedTwice = false;
    RECORD(OtherSave, Save, Played, IsWanted, IsAskedTwice)
};

// The saves to which the game can go back when the date of the last one was wrong.
class SavesAtLeaps {
public:
    explicit SavesAtLeaps(IDataStorage& storage) : _storage(storage) {}

    // The stored save. Empty for a new game, and for a save from before GameClock.
    engine::Task<std::optional<SaveAtLeap>> Last();

    engine::Task<std::vector<SaveAtLeap>> Kept();
    engine::Task<> Keep(std::vector<SaveAtLeap> saves);

    engine::Task<std::optional<OtherSave>> Other();
    // Also drops all kept saves.
    void SetOther(const OtherSave& other);
    // Stores the save under a key of its own. The player isn't asked about it any more.
    engine::Task<> LeaveACopyOf(OtherSave other);

    // Replaces the last save.
    void GoTo(const SaveAtLeap& save, const SaveAtLeap& last) { Replace(last, save, {}); }
    // Replaces the last save by the other one. The last becomes the new other save, or only a copy if the player has
    // been asked twice.
    engine::Task<> GoTo(OtherSave other, SaveAtLeap last);

private:
    engine::Task<> RemoveOther();
    template <class Record>
    engine::Task<Record> Read(std::string_view key);
    void Replace(const SaveAtLeap& last, const SaveAtLeap& save, std::vector<IDataStorage::Entry> entries);

    IDataStorage& _storage;
};

}  // namespace game
