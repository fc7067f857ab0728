#pragma once

#include <optional>

#include "startup/i_save_file_operation_validator.h"
#include "startup/init_services/basics/saves_at_leaps.h"

namespace game {

class ISaveDataRepository;

// Which of two dates was right? Only the player knows.
struct DateDoubt {
    engine::DateTime Later;  // the date of a save that he plays, or has left
    engine::DateTime Now;
    bool HasLeftIt = false;
    bool IsAskedAgain = false;
};

// When the device has been off, a date that is far ahead looks like a long absence: events end, and quests go. So the
// save from before such a leap is kept until the player has settled there. If the date goes back, the game goes on from
// that save. Whoever has played since is asked first, and once more at a later start, as he may have been wrong. Then a
// copy of the save that he doesn't play remains.
class SaveBeforeLeap final : public ISaveFileOperationValidator, public engine::Tracked {
public:
    SaveBeforeLeap(GameClock& clock, IDataStorage& storage, const ISaveDataRepository& repository);

    void BeforeSaveLoaded() override;

    // What he must be asked in this run.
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
    OtherSave _other;  // which the doubt is about
};

}  // namespace game
