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

// Decides whether the device's save or the server's is loaded. The version here says which copy is newer; the format's
// version is another number.
class SaveVersioningService {
public:
    // Of a save that the server has never been asked about. Any backup wins over it.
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

    // One of these two comes before the save is loaded.
    engine::Task<> ChooseLocalOrServerSave();
    void GoOnWithoutServer();

    // Loads this one. It replaces the device's own once the game runs with it, and that is kept under another key.
    engine::Task<> SetSave(std::string save);
    // It didn't load: the next start goes on without it.
    void RefuseServersSave();
    // Whether this start does so.
    bool GoesOnWithoutServersSave() const { return _goesOnWithoutServersSave; }
    // None for a text that is no save.
    static std::optional<int> GetVersion(std::string_view save);

private:
    bool IsServersBetter(const std::string& serverSave);
    bool WasServersRefused();
    // Of a save that has no version yet: 0.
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
