#include "support/files/searching.h"

#include <fnmatch.h>

#include "engine/strings/strings.h"

namespace game::support {

namespace fs = std::filesystem;

std::optional<fs::path> FirstBelow(const fs::path& folder, const std::string& pattern, bool wantsFolder) {
    // fnmatch would take a bracket for the start of a set.
    std::string wildcards = engine::Replaced(pattern, "[", "[[]");
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder)) {
        if (fnmatch(wildcards.c_str(), entry.path().filename().c_str(), FNM_NOESCAPE) != 0) continue;
        if (entry.is_directory() == wantsFolder) return entry.path();
    }
    return std::nullopt;
}

std::vector<fs::path> WithAncestors(const fs::path& folder, int levels) {
    if (levels < 0 || folder.empty()) return {};
    std::vector<fs::path> folders{folder};
    // The added slash makes the parents of "a/b" and "a/b/" the same.
    fs::path at = (absolute(folder) / "").lexically_normal().parent_path();
    while (std::ssize(folders) <= levels && at.has_relative_path()) folders.push_back(at = at.parent_path());
    return folders;
}

}  // namespace game::support
