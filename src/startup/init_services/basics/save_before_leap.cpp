#include "startup/init_services/basics/save_before_leap.h"

#include "engine/files/preferences.h"
#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "save/game_state/save_meta_loader.h"
#include "save/store/i_data_storage.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/replaced_save_key.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"

DEFINE_RECORD(game::SaveAtLeap)

using namespace engine;

namespace game {
namespace {

constexpr std::string_view kGoesBackPreference = "IsGoingBackBeforeLeap";

constexpr TimeSpan kDay{TimeSpan::kTicksPerDay};
// Whoever has played for so long since the leap has settled there.
constexpr TimeSpan kSettled{TimeSpan::kTicksPerHour};
// Less than this he doesn't miss.
constexpr TimeSpan kGlance{TimeSpan::kTicksPerMinute};
constexpr size_t kMostKept = 4;

}  // namespace

void SaveBeforeLeap::BeforeSaveLoaded() {
    if (_repository.IsOnTrial()) {
        Stay();
    } else {
        Choose().Forget();
    }
}

void SaveBeforeLeap::GoBackAtNextStart() { _preferences.SetInteger(kGoesBackPreference, 1); }

void SaveBeforeLeap::Stay() {
    _storage.DeleteKey(kSavesBeforeLeapsDataKey);
    _storage.Remove(kSavesBeforeLeapsDataKey).Forget();
}

Task<> SaveBeforeLeap::Choose() {
    std::optional<SaveAtLeap> last = co_await Last();
    if (!last) co_return;
    co_await _storage.Load(kSavesBeforeLeapsDataKey);
    auto playedSince = [&](const SaveAtLeap& save) { return last->Clock.Played - save.Clock.Played; };
    std::vector<SaveAtLeap> kept = Kept();
    std::erase_if(kept, [&](const SaveAtLeap& save) { return playedSince(save) > kSettled; });

    const DateTime date = UtcNow();
    const bool isAnswered = _preferences.Has(kGoesBackPreference);
    if (isAnswered) _preferences.Delete(kGoesBackPreference);
    if (last->Clock.Game - date > kDay) {
        while (!kept.empty() && kept.back().Clock.Game > date) kept.pop_back();
        if (kept.empty()) co_return;
        const bool hasPlayed = playedSince(kept.back()) > kGlance;
        _mustAsk = hasPlayed && !isAnswered;
        if (_mustAsk) co_return;
        co_await GoBack(kept.back(), *last, hasPlayed);
    } else if (date - last->Clock.Game > kDay) {
        if (kept.size() == kMostKept) kept.erase(kept.begin());
        kept.push_back(std::move(*last));
    } else {
        co_return;
    }
    _storage.SetValue(kSavesBeforeLeapsDataKey, ToJson(kept));
    co_await _storage.Save(kSavesBeforeLeapsDataKey);
}

// None for a new game, and for a save from before GameClock.
Task<std::optional<SaveAtLeap>> SaveBeforeLeap::Last() {
    for (std::string_view key : {kLocalSaveDataKey, kProfileVersionDataKey}) {
        co_await _storage.Load(key);
        if (!_storage.HasKey(key)) co_return std::nullopt;
    }
    SaveAtLeap save{.Data = _storage.GetValue(kLocalSaveDataKey)};
    const SaveSections sections = ReadSaveText(save.Data);
    const std::string* clock = sections.Find(GameClock::kKey);
    const auto version = ParseNumber<int64_t>(_storage.GetValue(kProfileVersionDataKey));
    if (!clock || !version) co_return std::nullopt;
    save.Clock = FromJson<ClockData>(*clock);
    save.ProfileVersion = *version;
    co_return save;
}

std::vector<SaveAtLeap> SaveBeforeLeap::Kept() const {
    if (!_storage.HasKey(kSavesBeforeLeapsDataKey)) return {};
    try {
        return FromJson<std::vector<SaveAtLeap>>(_storage.GetValue(kSavesBeforeLeapsDataKey));
    } catch (const DataError& error) {
        LogInfo(Format("The saves from before long absences are damaged, and kept anew: {0}", error.what()));
        return {};
    }
}

Task<> SaveBeforeLeap::GoBack(SaveAtLeap before, SaveAtLeap last, bool isLastWorthKeeping) {
    SaveSections sections = ReadSaveText(before.Data);
    // Else a backup of the last save would count as newer.
    sections[SaveMetaLoader::kKey] = ReadSaveText(last.Data)[SaveMetaLoader::kKey];
    const std::string save = WriteSaveText(sections), version = std::to_string(before.ProfileVersion);
    std::vector<IDataStorage::Entry> entries{{kLocalSaveDataKey, save}, {kProfileVersionDataKey, version}};
    std::string keyForLast;
    if (isLastWorthKeeping) {
        keyForLast = co_await UnusedKeyForReplacedSave(_storage);
        entries.push_back({keyForLast, last.Data});
    }
    _storage.SaveTogether(entries);
    LogInfo("The date was wrong. The game goes on from the save before it.");
}

}  // namespace game
