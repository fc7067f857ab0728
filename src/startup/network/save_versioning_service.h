#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/tasks/task.h"

namespace game {

class IDataStorage;
class IPlayerProfileService;
class MigrationsInfoProvider;
class SaveMetaLoader;
struct DataDownloadSettings;

// Decides whether the device's save or the server's is loaded. The version here says which copy is newer; the format's
// version is another number.
class SaveVersioningService {
public:
    // Of a save that the server has never been asked about. Any backup wins over it.
    static constexpr int kDefaultVersion = -1;

    SaveVersioningService(IDataStorage& storage, IPlayerProfileService& profile, SaveMetaLoader& saveMeta,
                          DataDownloadSettings& settings, MigrationsInfoProvider& migrations)
        : _storage(storage), _profile(profile), _saveMeta(saveMeta), _settings(settings), _migrations(migrations) {}

    // One of these two comes before the save is loaded.
    engine::Task<> ChooseLocalOrServerSave();
    void GoOnWithoutServer();

    // The save that it replaces is kept under a key of its own.
    engine::Task<> SetSave(std::string save);
    // None for a text that is no save.
    static std::optional<int> GetVersion(std::string_view save);

private:
    bool IsServersBetter(const std::string& serverSave);
    engine::Task<> MarkAsKnownToServer();
    engine::Task<std::string> UnusedKeyForReplacedSave();

    IDataStorage& _storage;
    const IPlayerProfileService& _profile;
    SaveMetaLoader& _saveMeta;
    const DataDownloadSettings& _settings;
    const MigrationsInfoProvider& _migrations;
};

}  // namespace game
