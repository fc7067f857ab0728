#pragma once

#include <cstdint>
#include <string>

namespace game {

// A save from elsewhere that may replace the stored one.
struct SaveOnTrial {
    std::string Data;
    int64_t NewestVersion = 0;   // the version of its format, if the storage has none
    std::string KeyForReplaced;  // the key for a copy of the stored save; empty for no copy
};

// Holds the save text, its format version and the backups, and writes them to the storage.
class ISaveDataRepository {
public:
    static constexpr int64_t kDefaultVersion = 0;

    virtual ~ISaveDataRepository() = default;
    // Empty until it is fetched or staged.
    virtual const std::string& Data() const = 0;
    virtual int64_t ProfileVersion() const = 0;
    virtual bool IsDataFetched() const = 0;

    virtual void FetchData() = 0;
    virtual void StageProfile(std::string profileData) = 0;
    virtual void UpdateProfileVersion(int64_t version) = 0;
    // Makes a backup of the staged text under the current version.
    virtual void CreateBackup() = 0;
    // Writes what has changed. After a failure it still counts as changed.
    virtual void CommitData() = 0;

    // Makes the next FetchData use this save instead of the stored one. Nothing is written until Keep, so a run that
    // ends before that changes nothing.
    virtual void Try(SaveOnTrial save) = 0;
    virtual bool IsOnTrial() const = 0;
    virtual void Keep() = 0;
};

}  // namespace game
