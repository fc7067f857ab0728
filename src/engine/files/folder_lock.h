#pragma once

#include <filesystem>

namespace engine {

// Locks a folder against other runs for as long as it exists. The system removes the lock however the process ends.
class FolderLock {
public:
    // Makes the folder when it is missing. Throws when another run holds it.
    explicit FolderLock(const std::filesystem::path& folder);
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;

private:
    int _handle;
};

}  // namespace engine
