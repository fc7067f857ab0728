/*
 * Copies the shipped save and its format version into the data folder when the setting asks for it
 * and no local save exists.
 */
#include "startup/network/save_preload_service.h"

#include "engine/files/data_folder.h"
#include "engine/log/log.h"
#include "framework/assets/streaming_assets.h"
#include "save/store/file_data_storage.h"
#include "save/store/save_keys.h"
#include "startup/network/data_download_settings.h"

using namespace engine;

namespace game {

Task<> SavePreloadService::TryPreloadSave() {
    std::string saveFile = FileDataStorage::FileNameOf(kLocalSaveDataKey);
    // A save that is already there is never replaced, so later starts end here.
    if (!_settings.TryPreloadSave || _folder.Has(saveFile)) co_return;

    std::string save = co_await LoadStreamingTextAsset("Save.json");
    if (save.empty()) LogError("Cached save not found");
    std::string version = co_await LoadStreamingTextAsset("Profile.json");
    if (version.empty()) LogError("Cached profile version not found");

    // Both files are written at once: a save without its version would be migrated from the oldest format.
    std::vector<DataFolder::File> files;
    // A text that couldn't be loaded is left out, so that no empty file is written in its place.
    if (!save.empty()) files.push_back({saveFile, save});
    if (!version.empty()) files.push_back({FileDataStorage::FileNameOf(kProfileVersionDataKey), version});
    _folder.ReplaceTogether(files);
}

}  // namespace game
