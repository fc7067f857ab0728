#pragma once

#include <cstddef>
#include <filesystem>
#include <optional>
#include <utility>

namespace engine {

// A file that is read piece by piece, by several readers at once if need be.
class ReadableFile {
public:
    ReadableFile() = default;
    // Empty only when the file is missing. Throws a FileError.
    static std::optional<ReadableFile> Open(const std::filesystem::path& file);
    ReadableFile(ReadableFile&& other) noexcept
        : _handle(std::exchange(other._handle, -1)), _size(std::exchange(other._size, 0)) {}
    ReadableFile& operator=(ReadableFile&& other) noexcept {
        std::swap(_handle, other._handle);
        std::swap(_size, other._size);
        return *this;
    }
    ~ReadableFile();

    size_t Size() const { return _size; }
    // How many bytes it read; fewer than asked for at the end and where the disk fails.
    size_t ReadAt(size_t position, void* out, size_t count) const;

private:
    int _handle = -1;
    size_t _size = 0;
};

}  // namespace engine
