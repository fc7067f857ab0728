/*
 * Moves texts between the memory cache and one file per key.
 */
#include "save/store/file_data_storage.h"

#include <vector>

#include "engine/files/data_folder.h"
#include "engine/strings/format.h"

using namespace engine;

namespace game {

// The key "News" gives "save_data_News.json".
std::string FileDataStorage::FileNameOf(std::string_view key) { return Format("save_data_{0}.json", key); }

Task<> FileDataStorage::Load(std::string_view key) {
    // Without a file, the cache keeps what it had for the key.
    if (auto text = _folder.Read(FileNameOf(key))) _cache[key] = std::move(*text);
    co_return;
}

Task<> FileDataStorage::Save(std::string_view key) {
    // A key that isn't in the cache writes nothing, and its file stays as it is.
    if (const std::string* text = _cache.Find(key)) _folder.Replace(FileNameOf(key), *text);
    co_return;
}

Task<> FileDataStorage::Remove(std::string_view key) {
    try {
        _folder.Delete(FileNameOf(key));
    } catch (const FileError&) {
        // It does no harm if the file stays.
    }
    co_return;
}

void FileDataStorage::SaveTogether(std::span<const Entry> entries) {
    std::vector<DataFolder::File> files;
    for (const Entry& entry : entries) files.push_back({FileNameOf(entry.Key), entry.Text});
    // The files go first: if this throws, the cache still has the old texts.
    _folder.ReplaceTogether(files);
    for (const Entry& entry : entries) SetValue(entry.Key, entry.Text);
}

}  // namespace game
