#pragma once

#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "save/store/i_data_locker.h"
#include "save/store/i_data_saver.h"
#include "save/store/save_text.h"

namespace game {

class IDataStorage;
class IMigrationService;
class ISaveDataRepository;
class ISimpleLogger;

// Gathers the sections into the save on the device, and hands them out again.
// It never writes over a save that it has not loaded: such a SaveAsync fails.
class LocalDataSaver : public IDataSaver, public IDataLocker {
public:
    LocalDataSaver(engine::All<ISaveDataProvider> providers, ISaveDataRepository& repository,
                   IMigrationService& migration, IDataStorage& storage,
                   engine::Named<ISimpleLogger, "DataSaver"> logger);

    engine::Task<> LoadAsync() override;
    engine::Task<> SaveAsync() override;
    void AddProvider(ISaveDataProvider& provider) override;
    void RemoveProvider(ISaveDataProvider& provider) override;

    // For a save that doesn't load after its migration: goes back to the text from before the migration and marks it as
    // newer. False unless that has all sections that the game writes today, so that only its version can have been
    // wrong.
    bool TryTakeForNewer();

private:
    void SetAllLocked(bool isLocked) override;
    void SetFormatOf(const SaveSections& sections);
    engine::Task<> KeepAsFound(const SaveSections& sections);
    void Register(ISaveDataProvider& provider);
    void HandOut(const std::string& key, const std::string& section);
    void LogSection(std::string_view action, std::string_view key, std::string_view section);

    std::vector<ISaveDataProvider*> _providers;
    std::vector<ILockableData*> _lockables;
    ISaveDataRepository& _repository;
    IMigrationService& _migration;
    IDataStorage& _storage;
    ISimpleLogger& _logger;
    std::string _keyOfNewer;  // key of the save from before the migration, if that may have been a mistake
    // True once the stored save has been loaded, or when there is none.
    bool _mayOverwrite = false;
};

}  // namespace game
