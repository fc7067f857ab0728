#pragma once

#include <optional>

#include "startup/i_save_file_operation_validator.h"
#include "startup/init_services/basics/saves_at_leaps.h"

namespace game {

class ISaveDataRepository;

// Two dates, one of them wrong. Only the player can tell which.
struct DateDoubt {
    engine::DateTime Later;  // of the save that the player plays or has left
    engine::DateTime Now;
    bool HasLeftIt = false;
    bool IsAskedAgain = false;
};

// When the device has been off, a wrong date far ahead looks like a long absence, and events and quests end. So the
// save from before such a leap is kept until the player has played for an hour after it. If the date goes back before
// that, the game continues with the kept save. A player who has played since the leap is asked first, and once more at
// a later start, as the answer may have been wrong. After that, only a copy of the other save remains.
class SaveBeforeLeap final : public ISaveFileOperationValidator, public engine::Tracked {
public:
    SaveBeforeLeap(GameClock& clock, IDataStorage& storage, const ISaveDataRepository& repository);

    void BeforeSaveLoaded() override;

    // The question for the player in this run, if there is one.
    const std::optional<DateDoubt>& Doubt() const { return _doubt; }
    void Stay() { Answer(false).Forget(); }
    void GoToOtherAtNextStart() { Answer(true).Forget(); }

private:
    engine::Task<> Choose();
    engine::Task<> DropWish();
    engine::Task<> KeepStored();
    engine::Task<> Keep(SaveAtLeap last);
    engine::Task<std::optional<SaveAtLeap>> SaveBefore(SaveAtLeap last);
    engine::Task<> AskAgain(OtherSave other, SaveAtLeap last);
    engine::Task<> Answer(bool isWanted);

    SavesAtLeaps _saves;
    const ISaveDataRepository& _repository;
    std::optional<DateDoubt> _doubt;
    OtherSave _other;  // the save that the player isn't playing
};

}  // namespace game
