#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/tasks/task.h"
#include "save/timers/game_clock.h"
#include "startup/i_save_file_operation_validator.h"

namespace engine {
class Preferences;
}

namespace game {

class IDataStorage;
class ISaveDataRepository;

struct SaveAtLeap {
    ClockData Clock;
    int64_t ProfileVersion = 0;
    std::string Data;
    RECORD(SaveAtLeap, Clock, ProfileVersion, Data)
};

// When the device has been off, a date that is far ahead looks like a long absence: events end, and quests go. So the
// save from before such a leap is kept until the player has settled there. If the date goes back, the game goes on from
// that save. Whoever has played since is asked first, as only he knows which date was right.
class SaveBeforeLeap final : public ISaveFileOperationValidator, public engine::Tracked {
public:
    SaveBeforeLeap(GameClock& clock, IDataStorage& storage, const ISaveDataRepository& repository,
                   engine::Preferences& preferences);

    void BeforeSaveLoaded() override;

    bool MustAsk() const { return _mustAsk; }
    void GoBackAtNextStart();
    void Stay();

private:
    engine::Task<> Choose();
    engine::Task<> KeepStored();
    engine::Task<std::optional<SaveAtLeap>> Stored();
    engine::Task<std::vector<SaveAtLeap>> KeptSince(engine::TimeSpan played);
    engine::Task<> Keep(SaveAtLeap last);
    engine::Task<> Store(std::vector<SaveAtLeap> kept);
    engine::Task<> GoBack(SaveAtLeap before, SaveAtLeap last, bool isLastWorthKeeping);

    IDataStorage& _storage;
    const ISaveDataRepository& _repository;
    engine::Preferences& _preferences;
    bool _mustAsk = false;
};

}  // namespace game
