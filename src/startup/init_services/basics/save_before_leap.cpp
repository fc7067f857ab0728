#include "startup/init_services/basics/save_before_leap.h"

#include <algorithm>
#include <array>
#include <optional>
#include <vector>

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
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

constexpr TimeSpan kDay{TimeSpan::kTicksPerDay};
// Whoever has played for longer keeps that, and the date has proved right.
constexpr TimeSpan kTrial{15 * TimeSpan::kTicksPerMinute};
constexpr TimeSpan kWorthTelling{TimeSpan::kTicksPerMinute};
constexpr size_t kMostKept = 4;

// None in a save from before that clock.
std::optional<ClockData> ClockOf(const std::string& save) {
    const SaveSections sections = ReadSaveText(save);
    const std::string* clock = sections.Find(GameClock::kKey);
    return clock ? std::optional(FromJson<ClockData>(*clock)) : std::nullopt;
}

// The game has come further than it would have without the leap.
bool WasWrong(const ClockData& before, const ClockData& last, DateTime date) {
    const DateTime due = date + std::max(before.Offset, TimeSpan());
    return due >= before.Game && last.Game - due > kDay;
}

}  // namespace

void SaveBeforeLeap::BeforeSaveLoaded() {
    if (!_repository.IsOnTrial()) Choose().Forget();
}

Task<> SaveBeforeLeap::Choose() {
    for (std::string_view key : {kLocalSaveDataKey, kProfileVersionDataKey, kSavesBeforeLeapsDataKey})
        co_await _storage.Load(key);
    if (!_storage.HasKey(kLocalSaveDataKey) || !_storage.HasKey(kProfileVersionDataKey)) co_return;
    SaveAtLeap last{.Data = _storage.GetValue(kLocalSaveDataKey)};
    const std::optional<ClockData> clock = ClockOf(last.Data);
    const auto version = ParseNumber<int64_t>(_storage.GetValue(kProfileVersionDataKey));
    if (!clock || !version) co_return;
    last.Clock = *clock;
    last.ProfileVersion = *version;

    std::vector<SaveAtLeap> kept;
    if (_storage.HasKey(kSavesBeforeLeapsDataKey))
        kept = FromJson<std::vector<SaveAtLeap>>(_storage.GetValue(kSavesBeforeLeapsDataKey));
    std::erase_if(kept, [&](const SaveAtLeap& save) { return last.Clock.Played - save.Clock.Played >= kTrial; });

    const DateTime date = UtcNow();
    auto newest = std::find_if(kept.rbegin(), kept.rend(),
                               [&](const SaveAtLeap& save) { return WasWrong(save.Clock, last.Clock, date); });
    if (newest != kept.rend()) co_return co_await GoBackTo(*newest, std::move(last));
    if (date - last.Clock.Game <= kDay) co_return;
    if (kept.size() == kMostKept) kept.erase(kept.begin());
    kept.push_back(std::move(last));
    _storage.SetValue(kSavesBeforeLeapsDataKey, ToJson(kept));
    co_await _storage.Save(kSavesBeforeLeapsDataKey);
}

Task<> SaveBeforeLeap::GoBackTo(SaveAtLeap kept, SaveAtLeap last) {
    LogInfo("The date was wrong. Going on from the save before it.");
    SaveSections sections = ReadSaveText(kept.Data);
    // Else a backup of the replaced save would count as newer.
    sections[SaveMetaLoader::kKey] = ReadSaveText(last.Data)[SaveMetaLoader::kKey];
    const std::string save = WriteSaveText(sections), version = std::to_string(kept.ProfileVersion);
    const std::string keyForReplaced = co_await UnusedKeyForReplacedSave(_storage);
    _storage.SaveTogether(std::array<IDataStorage::Entry, 3>{
        {{kLocalSaveDataKey, save}, {kProfileVersionDataKey, version}, {keyForReplaced, last.Data}}});
    _hasGoneBack = last.Clock.Played - kept.Clock.Played > kWorthTelling;
}

}  // namespace game
