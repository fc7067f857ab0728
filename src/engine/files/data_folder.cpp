#include "engine/files/data_folder.h"

#include <fnmatch.h>

#include <algorithm>

#include "engine/strings/strings.h"

namespace engine {
namespace {

// Lists the files whose new content is complete on the disk. As soon as this file exists, they count as replaced.
constexpr std::string_view kJournal = "replacing.txt";

bool IsPlainName(std::string_view name) {
    return !name.empty() && name.size() < 250 && name != ".." &&
           name.find_first_of(std::string_view("/\n\0", 3)) == std::string_view::npos;
}

}  // namespace

DataFolder::DataFolder(std::filesystem::path path) : _path(std::move(path)) {
    MakeFolder(_path);
    FinishReplacing();
}

std::filesystem::path DataFolder::PathOf(std::string_view name) const {
    if (!IsPlainName(name)) throw std::invalid_argument("\"" + std::string(name) + "\" is no plain file name");
    return _path / name;
}

bool DataFolder::Has(std::string_view name) const {
    std::error_code error;
    bool exists = std::filesystem::exists(PathOf(name), error);
    if (error) throw FileError("look for", PathOf(name), error.value());
    return exists;
}

std::optional<std::string> DataFolder::Read(std::string_view name) const { return ReadFile(PathOf(name)); }

void DataFolder::Replace(std::string_view name, std::string_view content) {
    FinishReplacing();
    ReplaceFile(PathOf(name), content);
}

void DataFolder::ReplaceTogether(std::span<const File> files) {
    if (files.empty()) return;
    if (files.size() == 1) return Replace(files[0].Name, files[0].Content);
    FinishReplacing();
    std::string names;
    for (const File& file : files) {
        StageFile(PathOf(file.Name), file.Content);
        names += file.Name + "\n";
    }
    FlushFolderOf(PathOf(kJournal));  // so that the files in the journal exist even after a loss of power
    ReplaceFile(PathOf(kJournal), names);
    FinishReplacing();
}

void DataFolder::FinishReplacing() {
    std::optional<std::string> journal = Read(kJournal);
    if (!journal) return;
    std::vector<std::string> names = Split(*journal, '\n', EmptyPieces::Drop);
    if (!std::ranges::all_of(names, IsPlainName))
        throw std::runtime_error(PathOf(kJournal).string() + " is damaged; move it away and start again");
    for (const std::string& name : names) {
        if (std::filesystem::exists(StagedFileOf(PathOf(name)))) CommitStagedFile(PathOf(name));
    }
    Delete(kJournal);
}

void DataFolder::Delete(std::string_view name) { DeleteFile(PathOf(name)); }

std::vector<std::string> DataFolder::Search(const std::string& pattern) const {
    std::vector<std::string> names;
    for (const auto& entry : std::filesystem::directory_iterator(_path)) {
        std::string name = entry.path().filename().string();
        if (fnmatch(pattern.c_str(), name.c_str(), 0) == 0) names.push_back(std::move(name));
    }
    std::ranges::sort(names);
    return names;
}

}  // namespace engine
