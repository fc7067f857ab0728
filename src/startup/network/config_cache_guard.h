#pragma once

#include <exception>

#include "engine/events/event.h"

namespace engine {
class DataFolder;
}

namespace game {

class ApplicationEntry;
class PlayerDataDownloadService;

// Downloaded records can be sound in themselves and still stop loading. The next starts, online or not, then go on
// without them, until the server has newer ones.
class ConfigCacheGuard : public engine::Tracked {
public:
    ConfigCacheGuard(ApplicationEntry& entry, PlayerDataDownloadService& download, engine::DataFolder& folder);

    // In this start.
    bool HasRefusedDownload() const { return _hasRefusedDownload; }

private:
    void OnLoadingFailed(const std::exception_ptr& failure);

    PlayerDataDownloadService& _download;
    engine::DataFolder& _folder;
    bool _hasRefusedDownload = false;
};

}  // namespace game
