#pragma once

#include <cstdlib>
#include <filesystem>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/files/files.h"

// An empty folder that is deleted with this object.
class TemporaryFolder {
public:
    TemporaryFolder() {
        // In memory if possible, since saves wait for the disk.
        std::filesystem::path base = "/dev/shm";
        if (!std::filesystem::is_directory(base)) base = std::filesystem::temp_directory_path();
        std::string name = (base / "merge-islands-XXXXXX").string();
        if (!mkdtemp(name.data())) throw std::runtime_error("can't make a folder in " + base.string());
        _path = name;
    }
    ~TemporaryFolder() {
        std::error_code ignored;
        std::filesystem::remove_all(_path, ignored);
    }
    TemporaryFolder(const TemporaryFolder&) = delete;

    const std::filesystem::path& Path() const { return _path; }
    void Write(const std::filesystem::path& file, std::string_view content) const {
        std::filesystem::create_directories((_path / file).parent_path());
        engine::ReplaceFile(_path / file, content);
    }

private:
    std::filesystem::path _path;
};
