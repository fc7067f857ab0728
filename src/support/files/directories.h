#pragma once

#include <filesystem>
#include <string>

// Errors of the file system throw std::filesystem::filesystem_error.
namespace game::support::Directories {

struct Found {
    bool IsFound = false;
    std::filesystem::path Path;
};

// Finds a folder whose name fits a pattern with * and ?, anywhere below the start or below this many of its ancestors.
Found Find(const std::filesystem::path& startDirectory, const std::string& fileName, int searchUpwardsLevel);
// The target must be missing or empty, and not lie within the source.
void Copy(const std::filesystem::path& source, const std::filesystem::path& target);
// Does nothing if it doesn't exist.
void Delete(const std::filesystem::path& path, bool recursive);
void Create(const std::filesystem::path& path);

}  // namespace game::support::Directories
