/*
 * Keeps a copy of the data folder after each write, rename or delete that succeeds, unless nothing
 * changed. The wrapped calls run the real one first and then notify the current watch, which
 * compares the folder with its last copy. Each copy also points to the player's state taken when
 * the save file last changed.
 */
#include "runner/disk_watch.h"

#include <sys/types.h>

#include <algorithm>
#include <utility>

#include "engine/files/files.h"
#include "engine/scene/scenes.h"
#include "save/store/file_data_storage.h"
#include "save/store/save_keys.h"
#include "startup/scene_names.h"
#include "support/game/game_state_json.h"

using namespace engine;

namespace {

// Not owned. A newer watch takes the place of an older one, and Stop clears the pointer only for
// the watch that still holds it.
DiskWatch* current = nullptr;

// The view points into `files` and lasts only as long as that map. A missing save reads as empty.
std::string_view SaveIn(const DiskWatch::Files& files) {
    static const std::string kSave = game::FileDataStorage::FileNameOf(game::kLocalSaveDataKey);
    auto save = files.find(kSave);
    return save == files.end() ? std::string_view() : save->second;
}

}  // namespace

// The linker redirects the engine's calls to these functions: see tests/CMakeLists.txt.
extern "C" {
ssize_t __real_write(int handle, const void* data, size_t size);
int __real_rename(const char* from, const char* to);
int __real_unlink(const char* file);

// Writes in pieces, since a process may be killed in the middle of a long write.
ssize_t __wrap_write(int handle, const void* data, size_t size) {
    constexpr size_t kPiece = 16384;
    // The caller sees a short count and has to write the rest itself. 40000 bytes arrive as 16384,
    // 16384 and 7232, which gives three moments.
    const ssize_t written = __real_write(handle, data, DiskWatch::IsOn() ? std::min(size, kPiece) : size);
    if (written > 0) DiskWatch::Note();
    return written;
}

int __wrap_rename(const char* from, const char* to) {
    const int result = __real_rename(from, to);
    if (result == 0) DiskWatch::Note();
    return result;
}

int __wrap_unlink(const char* file) {
    const int result = __real_unlink(file);
    if (result == 0) DiskWatch::Note();
    return result;
}
}

DiskWatch::DiskWatch(GameRun& run) : _run(run) {
    // Records the folder as it was before the watch began, so there is a first moment to compare
    // with.
    Look();
    current = this;
}

DiskWatch::~DiskWatch() { Stop(); }

void DiskWatch::Stop() {
    if (current == this) current = nullptr;
}

bool DiskWatch::IsOn() { return current; }

void DiskWatch::Note() {
    // Ignores file calls made while Look itself runs, which would otherwise enter it again.
    if (current && !std::exchange(current->_isLooking, true)) {
        current->Look();
        current->_isLooking = false;
    }
}

void DiskWatch::Look() {
    Files files = FilesOf(_run.Options().DataFolder);
    if (!_moments.empty() && _moments.back().Disk == files) return;
    // Moments with the same save content share one state, so half written other files add no
    // states.
    if (_moments.empty() || SaveIn(_moments.back().Disk) != SaveIn(files)) {
        const bool isPlaying = Scenes::Current().Find(game::kGameScene) && !Scenes::Current().Find(game::kBootScene);
        _states.push_back(isPlaying ? LastingStateOf(_run) : Json());
    }
    _moments.push_back({std::move(files), UtcNow(), _states.size() - 1});
}

DiskWatch::Files FilesOf(const std::filesystem::path& folder) {
    DiskWatch::Files files;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.is_regular_file()) files[entry.path().filename()] = ReadFile(entry.path()).value_or("");
    }
    return files;
}

void PutFiles(const std::filesystem::path& folder, const DiskWatch::Files& files) {
    // Removes subfolders too, while FilesOf records only the regular files directly in the folder.
    for (const auto& entry : std::filesystem::directory_iterator(folder)) std::filesystem::remove_all(entry.path());
    for (const auto& [name, content] : files) ReplaceFile(folder / name, content);
}
