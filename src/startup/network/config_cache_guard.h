#pragma once

#include "engine/files/data_folder.h"
#include "engine/loop/frame_loop.h"
#include "net/configs/local_config_source.h"
#include "startup/application_entry.h"
#include "startup/network/player_data_download_service.h"

namespace game {

// Downloaded records can be sound in themselves and still stop loading. Cached, they would stop every offline start
// too.
class ConfigCacheGuard : public engine::Tracked {
public:
    ConfigCacheGuard(ApplicationEntry& entry, IPlayerRemoteProfileProvider& download, engine::DataFolder& folder) {
        entry.LoadingFailed.Add(*this, [&download, &folder](const std::exception_ptr&) {
            if (download.PlayerID() == PlayerDataDownloadService::kLocalPlayerID) return;
            engine::Guarded("config cache", [&] { folder.Delete(LocalConfigSource::kSavedConfigFile); });
        });
    }
};

}  // namespace game
