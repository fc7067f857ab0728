#pragma once

#include "engine/tasks/task.h"

namespace engine {
class DataFolder;
}

namespace game {

struct DataDownloadSettings;

// Gives a new installation the starting save of content/streaming.
class SavePreloadService {
public:
    SavePreloadService(DataDownloadSettings& settings, engine::DataFolder& folder)
        : _settings(settings), _folder(folder) {}

    engine::Task<> TryPreloadSave();

private:
    const DataDownloadSettings& _settings;
    engine::DataFolder& _folder;
};

}  // namespace game
