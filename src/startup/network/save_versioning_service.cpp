#include "startup/network/save_versioning_service.h"

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "migrations/migrations_info_provider.h"
#include "save/game_state/save_meta_loader.h"
#include "save/store/i_data_storage.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/i_player_profile_service.h"

using namespace engine;

namespace game {
namespace {

bool HoldsNoGame(std::string_view save) { return Trimmed(save).empty() || Trimmed(save) == "{}"; }

}  // namespace

std::optional<int> SaveVersioningService::GetVersion(std::string_view save) {
    try {
        SaveSections sections = ReadSaveText(save);
        const std::string* meta = sections.Find(SaveMetaLoader::kKey);
        return meta ? FromJson<SaveMetaData>(*meta).SaveVersion : kDefaultVersion;
    } catch (const DataError&) {
        return std::nullopt;
    }
}

Task<> SaveVersioningService::ChooseLocalOrServerSave() {
    if (!_settings.UseRemoteSave) co_return LogInfo("[INIT] Remote save disabled. Ignoring.");
    const std::string* serverSave = _profile.Save();
    if (!serverSave) {
        GoOnWithoutServer();
        co_return LogInfo("[INIT] Remote save empty. Ignoring.");
    }
    if (!_storage.HasKey(kLocalSaveDataKey)) co_await _storage.Load(kLocalSaveDataKey);
    if (IsServersBetter(*serverSave)) co_await SetSave(*serverSave);
    co_await MarkAsKnownToServer();
}

// A game begun now must not tie with a backup later. A save that has a version sets its own when it loads.
void SaveVersioningService::GoOnWithoutServer() {
    if (_settings.UseRemoteSave) _saveMeta.MetaData.SaveVersion = kDefaultVersion;
}

bool SaveVersioningService::IsServersBetter(const std::string& serverSave) {
    if (HoldsNoGame(serverSave)) {
        LogInfo("[INIT] Remote save empty. Ignoring.");
        return false;
    }
    std::optional<int> server = GetVersion(serverSave);
    if (!server) {
        LogError("[INIT] Remote save unreadable. Ignoring.");
        return false;
    }
    if (!_storage.HasKey(kLocalSaveDataKey)) {
        LogInfo("[INIT] Local save doesn't exist. Using server.");
        return true;
    }
    std::optional<int> local = GetVersion(_storage.GetValue(kLocalSaveDataKey));
    LogInfo(Format("[INIT] Server version: {0}. Local: {1}", *server, local.value_or(kDefaultVersion)));
    if (local && *server <= *local) {
        LogInfo("[INIT] Using local save");
        return false;
    }
    _saveMeta.MetaData.SaveVersion = static_cast<int>(int64_t{*server} + (*server & 1));
    LogInfo(Format("[INIT] Using remote save, new version: {0}", _saveMeta.MetaData.SaveVersion));
    return true;
}

// Now, not with the first upload: one that times out may be stored all the same, and would win over later play.
Task<> SaveVersioningService::MarkAsKnownToServer() {
    if (!_storage.HasKey(kLocalSaveDataKey)) co_return;
    std::string save = _storage.GetValue(kLocalSaveDataKey);
    if (GetVersion(save) != kDefaultVersion) co_return;
    _saveMeta.MetaData.SaveVersion = 0;
    SaveSections sections = ReadSaveText(save);
    sections[SaveMetaLoader::kKey] = _saveMeta.GetData();
    _storage.SetValue(kLocalSaveDataKey, WriteSaveText(sections));
    co_await _storage.Save(kLocalSaveDataKey);
}

Task<> SaveVersioningService::SetSave(std::string save) {
    LogInfo("[GRPC] Local save replaced by server save");
    std::vector<IDataStorage::Entry> entries{{kLocalSaveDataKey, save}};

    // The server doesn't tell the format; without a number the save would go through every migration.
    std::string newestFormat = ToText(_migrations.NewestVersion());
    co_await _storage.Load(kProfileVersionDataKey);
    if (!_storage.HasKey(kProfileVersionDataKey)) entries.push_back({kProfileVersionDataKey, newestFormat});

    std::string replaced = _storage.HasKey(kLocalSaveDataKey) ? _storage.GetValue(kLocalSaveDataKey) : "";
    std::string replacedKey = co_await UnusedKeyForReplacedSave();
    if (!HoldsNoGame(replaced)) entries.push_back({replacedKey, replaced});
    _storage.SaveTogether(entries);
}

Task<std::string> SaveVersioningService::UnusedKeyForReplacedSave() {
    for (int number = 1;; ++number) {
        std::string key = Format("{0}_replaced_{1}", kLocalSaveDataKey, number);
        co_await _storage.Load(key);
        if (!_storage.HasKey(key)) co_return key;
    }
}

}  // namespace game
