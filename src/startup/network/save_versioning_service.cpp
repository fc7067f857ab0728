#include "startup/network/save_versioning_service.h"

#include <algorithm>

#include "engine/files/preferences.h"
#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "migrations/migrations_info_provider.h"
#include "save/game_state/game_state_loader.h"
#include "save/game_state/save_meta_loader.h"
#include "save/sections/player_data.h"
#include "save/store/i_data_storage.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/replaced_save_key.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"
#include "save/wallet/player_wallet.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/i_player_profile_service.h"

using namespace engine;

namespace game {
namespace {

constexpr std::string_view kRefusedPreference = "IsServersSaveRefused";

bool HoldsNoGame(std::string_view save) { return Trimmed(save).empty() || Trimmed(save) == "{}"; }

// Whether the save has the sections that every game has had. A missing section would silently begin anew.
bool IsWhole(std::string_view save) {
    const SaveSections sections = ReadSaveText(save);
    return std::ranges::all_of(
        std::initializer_list{PlayerDataProvider::kKey, GameStateLoader::kKey, PlayerWallet::kKey},
        [&](std::string_view key) { return sections.Contains(key); });
}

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
    const bool wasRefused = WasServersRefused();
    if (!IsServersBetter(*serverSave)) {
        co_await MarkAsKnownToServer();
    } else if (!wasRefused) {
        co_await SetSave(WithVersion(*serverSave));
    } else {
        // The server's save may be of a newer version of the game, so it isn't overwritten.
        LogInfo("[INIT] The remote save didn't load. Using local save, and uploading nothing.");
        _goesOnWithoutServersSave = true;
        _profile.LeaveSave();
        GoOnWithoutServer();
    }
}

void SaveVersioningService::RefuseServersSave() { _preferences.SetInteger(kRefusedPreference, 1); }

// True for one start only: the next one tries the server's save again.
bool SaveVersioningService::WasServersRefused() {
    const bool wasRefused = _preferences.Has(kRefusedPreference);
    if (wasRefused) _preferences.Delete(kRefusedPreference);
    return wasRefused;
}

// Gives a new game the lowest version, so that a backup on the server wins over it later. A save that has a version
// sets that when it loads.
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
    if (!IsWhole(serverSave)) {
        LogError("[INIT] Remote save incomplete. Ignoring.");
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

// Done now and not with the first upload: an upload that times out may be stored all the same, and would win over what
// is played later.
Task<> SaveVersioningService::MarkAsKnownToServer() {
    if (!_storage.HasKey(kLocalSaveDataKey)) co_return;
    std::string save = _storage.GetValue(kLocalSaveDataKey);
    if (GetVersion(save) != kDefaultVersion) co_return;
    _storage.SetValue(kLocalSaveDataKey, WithVersion(std::move(save)));
    co_await _storage.Save(kLocalSaveDataKey);
}

std::string SaveVersioningService::WithVersion(std::string save) {
    if (GetVersion(save) != kDefaultVersion) return save;
    _saveMeta.MetaData.SaveVersion = 0;
    SaveSections sections = ReadSaveText(save);
    sections[SaveMetaLoader::kKey] = _saveMeta.GetData();
    return WriteSaveText(sections);
}

Task<> SaveVersioningService::SetSave(std::string save) {
    LogInfo("[GRPC] Local save replaced by server save");
    // The server doesn't send the version of the format. Without one, the save would go through every migration.
    SaveOnTrial trial{std::move(save), _migrations.NewestVersion(), {}};
    const bool replaces = _storage.HasKey(kLocalSaveDataKey) && !HoldsNoGame(_storage.GetValue(kLocalSaveDataKey));
    if (replaces) trial.KeyForReplaced = co_await UnusedKeyForReplacedSave(_storage);
    _repository.Try(std::move(trial));
}

}  // namespace game
