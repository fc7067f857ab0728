#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "save/timers/game_clock.h"
#include "startup/i_save_file_operation_validator.h"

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
// save from before such a leap is kept. If the date goes back before the player has played for long, it was wrong, and
// the game goes on from there.
class SaveBeforeLeap final : public ISaveFileOperationValidator {
public:
    SaveBeforeLeap(IDataStorage& storage, ISaveDataRepository& repository)
        : _storage(storage), _repository(repository) {}

    void BeforeSaveLoaded() override;
    // So that the player misses what he has just played.
    bool HasGoneBack() const { return _hasGoneBack; }

private:
    engine::Task<> Choose();
    engine::Task<> GoBackTo(SaveAtLeap kept, SaveAtLeap last);

    IDataStorage& _storage;
    const ISaveDataRepository& _repository;
    bool _hasGoneBack = false;
};

}  // namespace game
