/*
 * Holds one save in memory between the storage and its callers. FetchData fills the text, version
 * and backups from the storage or from the save on trial; staging, version updates and new backups
 * then change only memory and set a flag in _changed. CommitData writes the flagged parts in one
 * call. During a trial it writes nothing and leaves the flags set, so that Keep can write them
 * later.
 */
#include "save/store/local_save_data_repository.h"

#include <vector>

#include "engine/json/record_json.h"
#include "engine/records/define.h"
#include "engine/strings/strings.h"
#include "save/store/damaged_text_error.h"
#include "save/store/i_data_storage.h"
#include "save/store/save_keys.h"

DEFINE_RECORD(game::BackupData)

using namespace engine;

namespace game {

void LocalSaveDataRepository::FetchData() {
    const bool hasVersion = !_trial || _storage.HasKey(kProfileVersionDataKey);
    _profileVersion = hasVersion ? StoredVersion() : _trial->NewestVersion;
    _data = _trial ? _trial->Data : _storage.GetValue(kLocalSaveDataKey);
    FetchBackups();
    // A trial's text isn't stored under the save's key yet, so it counts as changed from the
    // start, as does a version taken from NewestVersion.
    _changed = {.Data = IsOnTrial(), .Version = !hasVersion};
    _isDataFetched = true;
}

int64_t LocalSaveDataRepository::StoredVersion() const {
    if (!_storage.HasKey(kProfileVersionDataKey)) return kDefaultVersion;
    auto version = ParseNumber<int64_t>(_storage.GetValue(kProfileVersionDataKey));
    if (!version) throw DamagedTextError(kProfileVersionDataKey, {"", "Data Format Of Profile Version Is Incorrect"});
    return *version;
}

void LocalSaveDataRepository::FetchBackups() {
    if (!_storage.HasKey(kBackupDataKey)) return;
    try {
        for (BackupData& backup : FromJson<std::vector<BackupData>>(_storage.GetValue(kBackupDataKey))) {
            int64_t version = backup.ProfileVersion;
            // If the list has a version twice, the later backup wins.
            _backups[version] = std::move(backup);
        }
    } catch (const DataError& error) {
        throw DamagedTextError(kBackupDataKey, {std::string(kBackupDataKey), error.what()});
    }
}

void LocalSaveDataRepository::StageProfile(std::string profileData) {
    _data = std::move(profileData);
    _changed.Data = true;
}

void LocalSaveDataRepository::UpdateProfileVersion(int64_t version) {
    _profileVersion = version;
    _changed.Version = true;
}

void LocalSaveDataRepository::CreateBackup() {
    _backups[_profileVersion] = {_profileVersion, _data};
    _changed.Backups = true;
}

// Writes everything at once: a save beside the wrong version would be migrated twice, or not at all.
void LocalSaveDataRepository::CommitData() {
    if (_trial) return;
    // The entries only view these strings, so they must live until SaveTogether returns.
    std::string version = std::to_string(_profileVersion);
    std::string backups = _changed.Backups ? BackupsText() : "";
    std::vector<IDataStorage::Entry> entries;
    if (_changed.Data) entries.push_back({kLocalSaveDataKey, _data});
    if (_changed.Version) entries.push_back({kProfileVersionDataKey, version});
    if (_changed.Backups) entries.push_back({kBackupDataKey, backups});
    // Read before the write below, which may replace the text under this key.
    const std::string replaced = _keyForReplaced.empty() ? "" : _storage.GetValue(kLocalSaveDataKey);
    if (!_keyForReplaced.empty()) entries.push_back({_keyForReplaced, replaced});
    if (!entries.empty()) _storage.SaveTogether(entries);
    // Reached only when the write succeeded; after a throw the flags and the key remain for the
    // next commit.
    _changed = {};
    _keyForReplaced.clear();
}

void LocalSaveDataRepository::Keep() {
    if (!_trial) return;
    // The trial has to end before the commit, which would otherwise return at once. FetchData must
    // have run for the trial, since the commit writes _data and not the trial's own text.
    _keyForReplaced = std::move(_trial->KeyForReplaced);
    _trial.reset();
    CommitData();
}

std::string LocalSaveDataRepository::BackupsText() const {
    JsonWriter writer;
    writer.BeginList();
    for (const auto& [version, backup] : _backups) WriteJson(writer, DescriptionOf<BackupData>(), &backup);
    writer.EndList();
    return writer.Take();
}

}  // namespace game
