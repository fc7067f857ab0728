#include "engine/files/readable_file.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>

#include "engine/files/files.h"

namespace engine {

std::optional<ReadableFile> ReadableFile::Open(const std::filesystem::path& file) {
    ReadableFile opened;
    opened._handle = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (opened._handle < 0 && errno == ENOENT) return std::nullopt;
    struct stat status{};
    if (opened._handle < 0 || fstat(opened._handle, &status) != 0) throw FileError("read", file, errno);
    opened._size = static_cast<size_t>(status.st_size);
    return opened;
}

ReadableFile::~ReadableFile() {
    if (_handle >= 0) close(_handle);
}

size_t ReadableFile::ReadAt(size_t position, void* out, size_t count) const {
    size_t done = 0;
    while (done < count) {
        const ssize_t got =
            pread(_handle, static_cast<char*>(out) + done, count - done, static_cast<off_t>(position + done));
        if (got < 0 && errno == EINTR) continue;
        if (got <= 0) break;
        done += static_cast<size_t>(got);
    }
    return done;
}

}  // namespace engine
