/*
 * Searches, copies, deletes and creates folders through std::filesystem. Find tries the start
 * folder and then its ancestors, nearest first. Copy checks how the two paths relate, clears an
 * empty target with Delete, makes it anew with Create and then fills it, so the order of its steps
 * matters.
 */
#include "support/files/directories.h"

#include "engine/log/log.h"
#include "support/files/searching.h"

namespace game::support::Directories {

namespace fs = std::filesystem;

Found Find(const fs::path& startDirectory, const std::string& fileName, int searchUpwardsLevel) {
    for (const fs::path& folder : WithAncestors(startDirectory, searchUpwardsLevel)) {
        try {
            if (std::optional<fs::path> found = FirstBelow(folder, fileName, true)) return {true, *found};
        } catch (const fs::filesystem_error& error) {
            // Denied access ends the search below this folder only, and the next ancestor is
            // tried. Other errors go to the caller.
            if (error.code() != std::errc::permission_denied) throw;
            engine::LogError("[Directories] Access denied to directory: " + folder.string());
        }
    }
    return {};
}

void Copy(const fs::path& source, const fs::path& target) {
    // The way from source to target tells whether the target lies inside: from /a to /a/b it is
    // "b", to /a itself ".", and to /c "../c". Only a way that starts with ".." leaves the source.
    // It is empty if no relative path exists.
    fs::path way = weakly_canonical(absolute(target)).lexically_relative(canonical(source));
    if (!way.empty() && *way.begin() != "..") {
        throw fs::filesystem_error("can't copy a folder into itself", source, target,
                                   make_error_code(std::errc::invalid_argument));
    }
    // A non-recursive delete fails on a folder with content, so a filled target throws here
    // instead of being merged with the source.
    Delete(target, false);
    Create(target);
    // Links are copied as links: following one could lead back to a folder above.
    copy(source, target, fs::copy_options::recursive | fs::copy_options::copy_symlinks);
}

void Delete(const fs::path& path, bool recursive) {
    // A path to a regular file is left alone, too.
    if (is_directory(path)) recursive ? remove_all(path) : remove(path);
}

void Create(const fs::path& path) { create_directories(path); }

}  // namespace game::support::Directories
