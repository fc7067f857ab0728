#pragma once

#include <filesystem>
#include <optional>
#include <string_view>
#include <utility>

namespace engine {

// A file's bytes without a copy in our memory: the system brings what is read, and may take it back at any time.
class MappedFile {
public:
    MappedFile() = default;
    // None only when the file is missing. Throws a FileError.
    static std::optional<MappedFile> Open(const std::filesystem::path& file);
    MappedFile(MappedFile&& other) noexcept : _bytes(std::exchange(other._bytes, {})) {}
    MappedFile& operator=(MappedFile&& other) noexcept {
        std::swap(_bytes, other._bytes);
        return *this;
    }
    ~MappedFile();

    std::string_view Bytes() const { return _bytes; }

private:
    std::string_view _bytes;
};

}  // namespace engine
