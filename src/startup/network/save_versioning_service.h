#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/tasks/task.h"

namespace engine {
class Preferences;
}

namespace game {

class IDataStorage;
class IPlayerProfileService;
class ISaveDataRepository;
class MigrationsInfoProvider;
class SaveMetaLoader;
struct DataDownloadSettings;

// Decides whether the device's save or the server's is loaded. The version here tells which copy is newer. It isn't the
// version of the format.
class SaveVersioningService {
public:
    // The version of a save that was never compared with the server's. Any backup wins over it.
    static constexpr int kDefaultVersion = -1;

    SaveVersioningService(IDataStorage& storage, ISaveDataRepository& repository, IPlayerProfileService& profile,
                          SaveMetaLoader& saveMeta, DataDownloadSettings& settings, MigrationsInfoProvider& migrations,
                          engine::Preferences& preferences)
        : _storage(storage),
          _repository(repository),
          _profile(profile),
          _saveMeta(saveMeta),
          _settings(settings),
          _migrations(migrations),
          _preferences(preferences) {}

    // One of these two must be called before the save is loaded.
    engine::Task<> ChooseLocalOrServerSave();
    void GoOnWithoutServer();

    // Loads this save. Once the game runs with it, it replaces the device's own save, which is kept under another key.
    engine::Task<> SetSave(std::string save);
    // Called when the server's save didn't load: the next start ignores it.
    void RefuseServersSave();
    // Whether this start ignores the server's save.
    bool GoesOnWithoutServersSave() const { return _goesOnWithoutServersSave; }
    // Empty for a text that isn't a save.
    static std::optional<int> GetVersion(std::string_view save);

private:
    bool IsServersBetter(const std::string& serverSave);
    bool WasServersRefused();
    // Gives a save without a version the version 0.
    std::string WithVersion(std::string save);
    engine::Task<> MarkAsKnownToServer();

    IDataStorage& _storage;
    ISaveDataRepository& _repository;
    IPlayerProfileService& _profile;
    SaveMetaLoader& _saveMeta;
    const DataDownloadSettings& _settings;
    const MigrationsInfoProvider& _migrations;
    engine::Preferences& _preferences;
    bool _goesOnWithoutServersSave = false;
};

}  // namespace game
