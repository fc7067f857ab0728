#pragma once

#include <filesystem>

namespace engine {

// Keeps other runs out of a folder while it lives. The system lifts it however the process ends.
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
