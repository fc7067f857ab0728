#pragma once

#include <cstdint>
#include <string>

namespace game {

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
};

}  // namespace game
