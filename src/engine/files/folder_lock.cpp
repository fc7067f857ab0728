#include "engine/files/folder_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>

#include "engine/files/files.h"

namespace engine {

FolderLock::FolderLock(const std::filesystem::path& folder) {
    MakeFolder(folder);
    _handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (_handle < 0) throw FileError("open", folder, errno);
    // On a file system without locks, the game runs without this protection.
    if (flock(_handle, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return;
    close(_handle);
    throw std::runtime_error("it is already running with the data in " + folder.string() + "; close that one first");
}

FolderLock::~FolderLock() { close(_handle); }

}  // namespace engine
