#pragma once

#include <exception>

#include "engine/events/event.h"

namespace engine {
class DataFolder;
}

namespace game {

class ApplicationEntry;
class PlayerDataDownloadService;

// Downloaded records can be valid and still make loading fail. The game then restarts at once with the records from
// before the download. Later starts use these too, online or not, until the server has newer ones.
class ConfigCacheGuard : public engine::Tracked {
public:
    ConfigCacheGuard(ApplicationEntry& entry, PlayerDataDownloadService& download, engine::DataFolder& folder);

private:
    void OnLoadingFailed(const std::exception_ptr& failure);

    const ApplicationEntry& _entry;
    PlayerDataDownloadService& _download;
    engine::DataFolder& _folder;
};

}  // namespace game
