/*
 * Finds files by a name pattern and replaces the text of files. Both searches validate their
 * arguments first and then return the first match from FirstBelow; a miss is a failed result with
 * a message. The searches in assets and plugins only choose the folder. ReplaceAllText with a
 * separate name joins the two paths and leaves the checks, the creation of folders and the writing
 * to the other overload.
 */
#include "support/files/files.h"

#include "engine/files/files.h"
#include "engine/resources/resources.h"
#include "engine/strings/strings.h"
#include "support/files/searching.h"

namespace game::support::Files {

using namespace engine;
namespace fs = std::filesystem;

namespace {

// The order of the checks decides which exception the caller gets: a path to a file is an
// invalid_argument, while a path to nothing is a DirectoryNotFoundException.
void Validate(const fs::path& directoryPath, const std::string& fileName) {
    if (Trimmed(directoryPath.native()).empty())
        throw std::invalid_argument("Directory path cannot be null or whitespace.");
    if (is_regular_file(directoryPath)) throw std::invalid_argument("The specified path is a file, not a directory.");
    if (!is_directory(directoryPath))
        throw DirectoryNotFoundException("Directory does not exist: " + directoryPath.string());
    if (Trimmed(fileName).empty()) throw std::invalid_argument("File name cannot be null or whitespace.");
}

}  // namespace

OperationResult<std::string> Find(const fs::path& directoryPath, const std::string& fileName) {
    Validate(directoryPath, fileName);
    if (std::optional<fs::path> found = FirstBelow(directoryPath, fileName, false))
        return OperationResult(found->string());
    return {"", false, Format("File [{0}] not found within at path [{1}]", fileName, directoryPath.native())};
}

OperationResult<std::string> Find(const fs::path& directoryPath, const std::string& fileName, int upwardsDepth) {
    Validate(directoryPath, fileName);
    if (upwardsDepth < 1) throw std::out_of_range("Upwards depth must be greater than 0");
    // WithAncestors keeps its first folder as given, so the path is made absolute here to give a
    // match below it a full path, like one below an ancestor. For /a/b/c and a depth of 1, it
    // searches /a/b/c and then /a/b, which includes /a/b/c again.
    for (const fs::path& folder : WithAncestors(absolute(directoryPath), upwardsDepth)) {
        try {
            if (std::optional<fs::path> found = FirstBelow(folder, fileName, false))
                return OperationResult(found->string());
        } catch (const fs::filesystem_error& error) {
            // Something that vanishes during the walk ends the search below this folder only.
            // Other errors, such as denied access, stop the whole search, unlike in
            // Directories::Find.
            if (error.code() != std::errc::no_such_file_or_directory) throw;
        }
    }
    return {"", false,
            Format("File [{0}] not found within at path [{1}] with upwards depth of [{2}]", fileName,
                   directoryPath.native(), upwardsDepth)};
}

OperationResult<std::string> FindInAssets(const std::string& fileName) {
    return Find(Resources::FoldersOfBuild().back(), fileName);
}

OperationResult<std::string> FindInPlugins(const std::string& fileName) {
    // If the build has no such folder, Validate throws a DirectoryNotFoundException; the result
    // isn't just a failed one.
    return Find(Resources::FoldersOfBuild().back() / "Plugins", fileName);
}

void ReplaceAllText(const fs::path& path, std::string_view text) {
    // Refuses a bare name such as "a.txt", which has no parent path, and the root "/", which has
    // no relative path.
    if (!path.has_relative_path() || !path.has_parent_path()) {
        throw std::invalid_argument(Format("\"{0}\" names no file in a folder", path.native()));
    }
    create_directories(path.parent_path());
    // A path that ends in a slash, such as "a/b/", gets past the first check, but its file name is
    // empty.
    if (Trimmed(path.filename().native()).empty())
        throw std::invalid_argument("File name is null or empty. Path: " + path.string());
    ReplaceFile(path, text);
}

void ReplaceAllText(const fs::path& directoryPath, const fs::path& filename, std::string_view text) {
    // By the rules of std::filesystem, an absolute filename replaces directoryPath here instead of
    // being added to it.
    ReplaceAllText(directoryPath / filename, text);
}

}  // namespace game::support::Files
