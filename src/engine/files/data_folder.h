#pragma once

#include <filesystem>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/files.h"

namespace engine {

// The folder for the game's data on the device. Files have plain names without paths. Every error throws a FileError.
class DataFolder {
public:
    struct File {
        std::string Name;
        std::string_view Content;
    };

    // Creates the folder if necessary, and completes a replacement that was interrupted when the last run ended.
    explicit DataFolder(std::filesystem::path path);

    const std::filesystem::path& Path() const { return _path; }
    bool Has(std::string_view name) const;
    // Empty only when the file is missing.
    std::optional<std::string> Read(std::string_view name) const;
    void Replace(std::string_view name, std::string_view content);
    // Even if the process ends meanwhile, the next run finds either all old files or all new ones.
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
