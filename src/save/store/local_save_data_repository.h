/*
 * Keeps the current save text, its version and its backups in memory, together with a note of
 * which of them the next commit has to write. A save on trial waits beside them until it is
 * fetched and kept.
 */
#pragma once

#include <map>
#include <optional>

#include "engine/records/describe.h"
#include "save/store/i_save_data_repository.h"

namespace game {

class IDataStorage;

// The whole save text as a migration step left it.
struct BackupData {
    int64_t ProfileVersion = 0;
    std::string Data;
    RECORD(BackupData, ProfileVersion, Data)
};

class LocalSaveDataRepository : public ISaveDataRepository {
public:
    explicit LocalSaveDataRepository(IDataStorage& storage) : _storage(storage) {}

    // A reference to the member: the next fetch or staging changes the text behind it.
    const std::string& Data() const override { return _data; }
    int64_t ProfileVersion() const override { return _profileVersion; }
    bool IsDataFetched() const override { return _isDataFetched; }
    const std::map<int64_t, BackupData>& Backups() const { return _backups; }

    void FetchData() override;
    void StageProfile(std::string profileData) override;
    void UpdateProfileVersion(int64_t version) override;
    void CreateBackup() override;
    void CommitData() override;

    // Replaces an earlier trial. Data() still gives the old text until FetchData runs.
    void Try(SaveOnTrial save) override { _trial = std::move(save); }
    bool IsOnTrial() const override { return _trial.has_value(); }
    void Keep() override;

private:
    struct Changes {
        bool Data = false;
        bool Version = false;
        bool Backups = false;
    };

    int64_t StoredVersion() const;
    void FetchBackups();
    std::string BackupsText() const;

    IDataStorage& _storage;
    std::string _data;
    int64_t _profileVersion = kDefaultVersion;
    // By format version, so a new backup of the same version replaces the old one.
    std::map<int64_t, BackupData> _backups;
    bool _isDataFetched = false;
    Changes _changed;
    std::optional<SaveOnTrial> _trial;
    std::string _keyForReplaced;  // where the next commit keeps a copy of the stored save
};

}  // namespace game
