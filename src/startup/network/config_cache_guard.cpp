#include "startup/network/config_cache_guard.h"

#include "engine/device/device.h"
#include "engine/files/data_folder.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "net/configs/local_config_source.h"
#include "save/store/newer_save_error.h"
#include "startup/application_entry.h"
#include "startup/network/player_data_download_service.h"
#include "startup/unreadable_save_error.h"

using namespace engine;

namespace game {
namespace {

// False for errors of the save or the disk, which would stop a start with any config.
bool MayComeOfConfig(const std::exception_ptr& failure) {
    try {
        std::rethrow_exception(failure);
    } catch (const UnreadableSaveError&) {
        return false;
    } catch (const NewerSaveError&) {
        return false;
    } catch (const FileError&) {
        return false;
    } catch (...) {
        return true;
    }
}

}  // namespace

ConfigCacheGuard::ConfigCacheGuard(ApplicationEntry& entry, PlayerDataDownloadService& download, DataFolder& folder)
    : _entry(entry), _download(download), _folder(folder) {
    entry.InGame.Add(*this, [this] {
        if (_folder.Has(LocalConfigSource::kConfigBeforeFile)) _folder.Delete(LocalConfigSource::kConfigBeforeFile);
    });
    entry.LoadingFailed.Add(*this, [this](const std::exception_ptr& failure) { OnLoadingFailed(failure); });
}

void ConfigCacheGuard::OnLoadingFailed(const std::exception_ptr& failure) {
    if (_download.PlayerID() == PlayerDataDownloadService::kLocalPlayerID || !MayComeOfConfig(failure)) return;
    // Another service is restarting the game already, because the save may be the cause. The next start will tell.
    if (Device::Current().CurrentWish() == Device::Wish::Restart) return;
    Guarded("config cache", [this] {
        LocalConfigSource cache(_folder, _download.Shipped().GetContent().Result());
        if (!cache.TryRefuseCachedConfig()) return;
        LogError("[INIT] The game doesn't load with the downloaded configs. From now on it starts without them.");
        if (!_entry.IsInGame()) Device::Current().Restart();
    });
}

}  // namespace game
