#include "startup/init_services/basics/saves_at_leaps.h"

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/game_state/save_meta_loader.h"
#include "save/store/replaced_save_key.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"

DEFINE_RECORD(game::SaveAtLeap)
DEFINE_RECORD(game::OtherSave)

using namespace engine;

namespace game {

Task<std::optional<SaveAtLeap>> SavesAtLeaps::Last() {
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

template <class Record>
Task<Record> SavesAtLeaps::Read(std::string_view key) {
    Record record;
    co_await _storage.Load(key);
    if (!_storage.HasKey(key)) co_return record;
    try {
        record = FromJson<Record>(_storage.GetValue(key));
    } catch (const DataError& error) {
        LogInfo(Format("\"{0}\" is damaged, and kept anew: {1}", key, error.what()));
    }
    co_return record;
}

Task<std::vector<SaveAtLeap>> SavesAtLeaps::Kept() { return Read<std::vector<SaveAtLeap>>(kSavesBeforeLeapsDataKey); }

Task<> SavesAtLeaps::Keep(std::vector<SaveAtLeap> saves) {
    _storage.SetValue(kSavesBeforeLeapsDataKey, ToJson(saves));
    co_await _storage.Save(kSavesBeforeLeapsDataKey);
}

Task<std::optional<OtherSave>> SavesAtLeaps::Other() { return Read<std::optional<OtherSave>>(kOtherSaveDataKey); }

void SavesAtLeaps::SetOther(const OtherSave& other) {
    const std::string text = ToJson(other);
    const IDataStorage::Entry entries[] = {{kOtherSaveDataKey, text}, {kSavesBeforeLeapsDataKey, "[]"}};
    _storage.SaveTogether(entries);
}

Task<> SavesAtLeaps::LeaveACopyOf(OtherSave other) {
    const std::string key = co_await UnusedKeyForReplacedSave(_storage);
    _storage.SetValue(key, other.Save.Data);
    co_await _storage.Save(key);
    co_await RemoveOther();
}

Task<> SavesAtLeaps::RemoveOther() {
    _storage.DeleteKey(kOtherSaveDataKey);
    return _storage.Remove(kOtherSaveDataKey);
}

Task<> SavesAtLeaps::GoTo(OtherSave other, SaveAtLeap last) {
    if (other.IsAskedTwice) {
        const std::string key = co_await UnusedKeyForReplacedSave(_storage);
        Replace(last, other.Save, {{key, last.Data}, {kOtherSaveDataKey, "null"}});
        co_await RemoveOther();
    } else {
        const std::string left = ToJson(OtherSave{.Save = last, .Played = other.Save.Clock.Played});
        Replace(last, other.Save, {{kOtherSaveDataKey, left}});
    }
}

void SavesAtLeaps::Replace(const SaveAtLeap& last, const SaveAtLeap& save, std::vector<IDataStorage::Entry> others) {
    SaveSections sections = ReadSaveText(save.Data);
    // Keeps the version of the last save. Otherwise its backup on the server would count as newer.
    sections[SaveMetaLoader::kKey] = ReadSaveText(last.Data)[SaveMetaLoader::kKey];
    const std::string text = WriteSaveText(sections), version = std::to_string(save.ProfileVersion);
    others.push_back({kLocalSaveDataKey, text});
    others.push_back({kProfileVersionDataKey, version});
    _storage.SaveTogether(others);
    LogInfo("The date was wrong. The game goes on from another save.");
}

}  // namespace game
