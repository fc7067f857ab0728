#pragma once

#include <cstdint>
#include <string>

namespace game {

// A save from elsewhere that may take the stored one's place.
struct SaveOnTrial {
    std::string Data;
    int64_t NewestVersion = 0;   // its own, unless a version is stored
    std::string KeyForReplaced;  // where the stored save is kept then; empty when it isn't worth that
};

// The save text, its format version and the backups, between the storage and those who change them.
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
    // Of the staged text, under the current version.
    virtual void CreateBackup() = 0;
    // Writes what has changed. After a failure it still counts as changed.
    virtual void CommitData() = 0;

    // The next FetchData takes this save for the stored one. Until Keep nothing is written, so that a run that ends
    // before leaves everything as it was.
    virtual void Try(SaveOnTrial save) = 0;
    virtual bool IsOnTrial() const = 0;
    virtual void Keep() = 0;
};

}  // namespace game
