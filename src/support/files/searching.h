#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

// Shared by the searches for files and for folders.
namespace game::support {

// The first file, or the first folder, at any depth, whose name fits a pattern with * and ?.
std::optional<std::filesystem::path> FirstBelow(const std::filesystem::path& folder, const std::string& pattern,
                                                bool wantsFolder);
// The folder as given, then the full paths of up to this many ancestors. Empty for a negative number.
std::vector<std::filesystem::path> WithAncestors(const std::filesystem::path& folder, int levels);

}  // namespace game::support
