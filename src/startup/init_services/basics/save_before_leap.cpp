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
constexpr TimeSpan kGlance{15 * TimeSpan::kTicksPerSecond};
constexpr size_t kMostKept = 4;

}  // namespace

SaveBeforeLeap::SaveBeforeLeap(GameClock& clock, IDataStorage& storage, const ISaveDataRepository& repository,
                               Preferences& preferences)
    : _storage(storage), _repository(repository), _preferences(preferences) {
    clock.Leapt.Add(*this, [this] { KeepStored().Forget(); });
}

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
    std::optional<SaveAtLeap> last = co_await Stored();
    if (!last) co_return;
    const DateTime date = UtcNow();
    if (date - last->Clock.Game > kDay) co_return co_await Keep(*last);
    const bool isAnswered = _preferences.Has(kGoesBackPreference);
    if (isAnswered) _preferences.Delete(kGoesBackPreference);
    if (last->Clock.Game - date <= kDay) co_return;

    std::vector<SaveAtLeap> kept = co_await KeptSince(last->Clock.Played);
    while (!kept.empty() && kept.back().Clock.Game > date) kept.pop_back();
    if (kept.empty()) co_return;
    const bool hasPlayed = last->Clock.Played - kept.back().Clock.Played > kGlance;
    _mustAsk = hasPlayed && !isAnswered;
    if (_mustAsk) co_return;
    co_await GoBack(kept.back(), *last, hasPlayed);
    co_await Store(kept);
}

// While the game is open, that is still the save from before the leap.
Task<> SaveBeforeLeap::KeepStored() {
    std::optional<SaveAtLeap> stored = co_await Stored();
    if (stored) co_await Keep(*stored);
}

Task<> SaveBeforeLeap::Keep(SaveAtLeap last) {
    std::vector<SaveAtLeap> kept = co_await KeptSince(last.Clock.Played);
    if (kept.size() == kMostKept) kept.erase(kept.begin());
    kept.push_back(std::move(last));
    co_await Store(kept);
}

Task<> SaveBeforeLeap::Store(std::vector<SaveAtLeap> kept) {
    _storage.SetValue(kSavesBeforeLeapsDataKey, ToJson(kept));
    co_await _storage.Save(kSavesBeforeLeapsDataKey);
}

// None for a new game, and for a save from before GameClock.
Task<std::optional<SaveAtLeap>> SaveBeforeLeap::Stored() {
    for (std::string_view key : {kLocalSaveDataKey, kProfileVersionDataKey}) co_await _storage.Load(key);
    if (!_storage.HasKey(kLocalSaveDataKey) || !_storage.HasKey(kProfileVersionDataKey)) co_return std::nullopt;
    SaveAtLeap save{.Data = _storage.GetValue(kLocalSaveDataKey)};
    const SaveSections sections = ReadSaveText(save.Data);
    const std::string* clock = sections.Find(GameClock::kKey);
    const auto version = ParseNumber<int64_t>(_storage.GetValue(kProfileVersionDataKey));
    if (!clock || !version) co_return std::nullopt;
    save.Clock = FromJson<ClockData>(*clock);
    save.ProfileVersion = *version;
    co_return save;
}

// Those after which he hasn't settled yet.
Task<std::vector<SaveAtLeap>> SaveBeforeLeap::KeptSince(TimeSpan played) {
    std::vector<SaveAtLeap> kept;
    co_await _storage.Load(kSavesBeforeLeapsDataKey);
    if (!_storage.HasKey(kSavesBeforeLeapsDataKey)) co_return kept;
    try {
        kept = FromJson<std::vector<SaveAtLeap>>(_storage.GetValue(kSavesBeforeLeapsDataKey));
    } catch (const DataError& error) {
        LogInfo(Format("The saves from before long absences are damaged, and kept anew: {0}", error.what()));
    }
    std::erase_if(kept, [played](const SaveAtLeap& save) { return played - save.Clock.Played > kSettled; });
    co_return kept;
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
