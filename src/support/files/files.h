#pragma once

#include <filesystem>
#include <string>

#include "support/operations/operation_result.h"

// A bad argument throws std::invalid_argument or std::out_of_range; a file that isn't found is a failed result.
namespace game::support::Files {

class DirectoryNotFoundException : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The path of a file whose name fits a pattern with * and ?, anywhere below the folder.
OperationResult<std::string> Find(const std::filesystem::path& directoryPath, const std::string& fileName);
// Searches also below this many of its ancestors, at least one.
OperationResult<std::string> Find(const std::filesystem::path& directoryPath, const std::string& fileName,
                                  int upwardsDepth);
// Searches below content/ and below its folder "Plugins".
OperationResult<std::string> FindInAssets(const std::string& fileName);
OperationResult<std::string> FindInPlugins(const std::string& fileName);

// Creates the file's folder. The path must contain one.
void ReplaceAllText(const std::filesystem::path& path, std::string_view text);
void ReplaceAllText(const std::filesystem::path& directoryPath, const std::filesystem::path& filename,
                    std::string_view text);

}  // namespace game::support::Files
