#include "engine/files/mapped_file.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>

#include "engine/files/files.h"

namespace engine {

std::optional<MappedFile> MappedFile::Open(const std::filesystem::path& file) {
    const int handle = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (handle < 0 && errno == ENOENT) return std::nullopt;
    struct stat status {};
    void* start = MAP_FAILED;
    if (handle >= 0 && fstat(handle, &status) == 0 && status.st_size > 0)
        start = mmap(nullptr, static_cast<size_t>(status.st_size), PROT_READ, MAP_PRIVATE, handle, 0);
    const int error = errno;
    if (handle >= 0) close(handle);
    MappedFile mapped;
    if (start != MAP_FAILED)
        mapped._bytes = {static_cast<const char*>(start), static_cast<size_t>(status.st_size)};
    else if (handle < 0 || status.st_size > 0)
        throw FileError("read", file, error);
    return mapped;
}

MappedFile::~MappedFile() {
    if (!_bytes.empty()) munmap(const_cast<char*>(_bytes.data()), _bytes.size());
}

}  // namespace engine
