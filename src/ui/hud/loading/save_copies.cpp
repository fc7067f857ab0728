/*
 * Finds the stored copy of the save that the player could go back to. The present save is read and
 * dated first, then the kept and the replaced copies are dated in the same way, and the latest one
 * that qualifies wins. The dates come from the text of the saves, not from their files.
 */
#include "ui/hud/loading/save_copies.h"

#include <algorithm>

#include "engine/files/data_folder.h"
#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/records/data_error.h"
#include "save/game_state/game_state_loader.h"
#include "save/store/file_data_storage.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"
#include "save/timers/game_clock.h"

using namespace engine;

namespace game {
namespace {

// None for a text that is no save.
std::optional<DateTime> DateOf(std::string_view save) {
    try {
        const SaveSections sections = ReadSaveText(save);
        // The clock decides if there is one. Without it, the latest Tick among the levels dates
        // the save.
        if (const std::string* clock = sections.Find(GameClock::kKey)) return FromJson<ClockData>(*clock).Game;
        const std::string* levels = sections.Find(GameStateLoader::kKey);
        if (!levels) return std::nullopt;
        DateTime latest;
        const Json parsed = Json::Parse(*levels);
        for (const Json& level : parsed.AsList()) latest = std::max(latest, DateTime(level.At("Tick").AsInteger()));
        return latest.WithKind(DateTimeKind::Utc);
    } catch (const DataError&) {
        return std::nullopt;
    }
}

}  // namespace

std::optional<SaveCopy> CopyToGoBackTo(const DataFolder& folder, bool isSaveDamaged) {
    const std::string present = folder.Read(FileDataStorage::FileNameOf(kLocalSaveDataKey)).value_or("");
    const std::optional<DateTime> date = DateOf(present);
    std::optional<SaveCopy> best;
    for (std::string_view key : {kKeptSaveDataKey, kReplacedSaveDataKey}) {
        for (const std::string& file : folder.Search(FileDataStorage::FileNameOf(std::string(key) + "*"))) {
            const std::string copy = folder.Read(file).value_or("");
            const std::optional<DateTime> copied = DateOf(copy);
            // Of two copies with the same date, the one found later wins.
            if (!copied || copy == present || (best && *copied < best->Date)) continue;
            // If the present save is damaged or has no date, any dated copy will do. Otherwise a
            // copy must be at least as recent: against a save of 10:00, one of 9:00 is passed
            // over, but a different one of 10:00 is taken.
            if (isSaveDamaged || !date || *copied >= *date) best = SaveCopy{file, *copied};
        }
    }
    return best;
}

}  // namespace game
