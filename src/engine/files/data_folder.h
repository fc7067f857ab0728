#pragma once

#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/files.h"

namespace engine {

// The folder on the device that belongs to the game and outlives it. Files go by plain names, never by paths.
// Whatever fails throws a FileError.
class DataFolder {
public:
    struct File {
        std::string Name;
        std::string_view Content;
    };

    // Makes the folder when it is missing, and finishes a replacement that the last run was ended in.
    explicit DataFolder(std::filesystem::path path);

    const std::filesystem::path& Path() const { return _path; }
    bool Has(std::string_view name) const;
    // None only when the file is missing.
    std::optional<std::string> Read(std::string_view name) const;
    void Replace(std::string_view name, std::string_view content);
    // Whenever the process ends, the next run finds all of them old or all of them new.
    void ReplaceTogether(std::span<const File> files);
    void Delete(std::string_view name);
    // The names that fit a pattern with * and ?, sorted.
    std::vector<std::string> Search(const std::string& pattern) const;

private:
    std::filesystem::path PathOf(std::string_view name) const;
    void FinishReplacing();

    std::filesystem::path _path;
};

}  // namespace engine
