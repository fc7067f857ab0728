/*
 * Puts the game's own save classes into a container and runs them on a given folder without the
 * rest of the game. A test adds its sections, then calls Load or Save, which reach the saver
 * through its interface and return only when the task is done. A second rig on the same folder
 * acts as the next run of the game, since the two share nothing but the files.
 */
#pragma once

#include <filesystem>
#include <string>

#include "engine/container/container.h"
#include "engine/files/data_folder.h"
#include "framework/loggers/i_simple_logger.h"
#include "framework/loggers/logger_installer.h"
#include "save/store/file_data_storage.h"
#include "save/store/i_migration_strategy.h"
#include "save/store/i_save_data_provider.h"
#include "save/store/local_data_saver.h"
#include "save/store/local_save_data_repository.h"
#include "save/store/migration_service.h"
#include "save/store/save_keys.h"
#include "save/timers/game_clock.h"

// A section that keeps whatever text it is given.
struct TextSection : game::ISaveDataProvider {
    // The default is the JSON word for no value, so a section that was never given data still
    // hands over valid JSON.
    explicit TextSection(std::string name, std::string text = "null") : Name(std::move(name)), Text(std::move(text)) {}
    std::string_view Key() const override { return Name; }
    std::string GetData() override { return Text; }
    void SetData(std::string_view jsonData) override { Text = jsonData; }

    std::string Name;
    std::string Text;
};

// One run of the save store on a folder. Bind sections and steps before the first Load or Save.
struct SaveStoreRig {
    // The names come from the storage's own function and keys, so tests that look into the folder
    // follow any change of the naming.
    static inline const std::string kSaveFile = game::FileDataStorage::FileNameOf(game::kLocalSaveDataKey);
    static inline const std::string kVersionFile = game::FileDataStorage::FileNameOf(game::kProfileVersionDataKey);
    static inline const std::string kBackupFile = game::FileDataStorage::FileNameOf(game::kBackupDataKey);

    explicit SaveStoreRig(const std::filesystem::path& folder) : Folder(folder) {
        using namespace game;
        InstallLoggers(Services, LogLevel::Error);
        Services.BindInstance(Folder);
        Services.Bind<FileDataStorage>().As<IDataStorage>();
        Services.Bind<LocalDataSaver>().As<IDataSaver, IDataLocker>();
        Services.Bind<LocalSaveDataRepository>().As<ISaveDataRepository>();
        Services.Bind<MigrationService>().As<IMigrationService>();
        Services.Bind<GameClock>();
    }

    template <class Provider>
    void Add(Provider& section) {
        // Binds the section under the interface, not under its own class, since the store knows
        // sections only as ISaveDataProvider.
        Services.BindInstance<game::ISaveDataProvider>(section);
    }
    // Both throw the exception of the task.
    void Load() { Finish(Services.Resolve<game::IDataSaver>().LoadAsync()); }
    void Save() { Finish(Services.Resolve<game::IDataSaver>().SaveAsync()); }
    game::LocalSaveDataRepository& Repository() { return Services.Resolve<game::LocalSaveDataRepository>(); }

    // Declared before the container, so it exists before the constructor binds it and is destroyed
    // after the container.
    engine::DataFolder Folder;
    engine::Container Services;

private:
    static void Finish(const engine::Task<>& task) {
        // No frame loop runs here, so a task that is still waiting would never go on. The
        // exception turns that into a clear failure of the test.
        if (!task.IsFinished()) throw std::logic_error("the save store must not wait");
        if (task.Failure()) std::rethrow_exception(task.Failure());
    }
};
