#include "save/store/local_data_saver.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "save/store/i_data_storage.h"
#include "save/store/i_save_data_provider.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/migration_service.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"

using namespace engine;

namespace game {

LocalDataSaver::LocalDataSaver(All<ISaveDataProvider> providers, ISaveDataRepository& repository,
                               IMigrationService& migration, IDataStorage& storage,
                               Named<ISimpleLogger, "DataSaver"> logger)
    : _repository(repository), _migration(migration), _storage(storage), _logger(logger) {
    for (ISaveDataProvider& provider : providers) {
        _logger.Info(Format("register provider {0}", provider.Key()));
        Register(provider);
    }
}

Task<> LocalDataSaver::LoadAsync() {
    _mayOverwrite = false;
    co_await _storage.Load(kLocalSaveDataKey);
    co_await _storage.Load(kProfileVersionDataKey);
    co_await _storage.Load(kBackupDataKey);
    const bool isStored = !_repository.IsOnTrial();
    if (isStored && !_storage.HasKey(kLocalSaveDataKey)) {
        _logger.Info("save data not exist");
        throw SaveNotExistException();
    }
    _logger.Info("loading data");
    _repository.FetchData();
    if (isStored && _repository.ProfileVersion() < _migration.FinalVersion()) co_await KeepAsFound();
    _migration.TryMigrateToFinalVersion(_repository);
    for (const auto& [key, section] : ReadSaveText(_repository.Data())) HandOut(key, section);
    _mayOverwrite = true;
}

// It may be a new save whose version was lost or cut short, and that the migration will spoil.
Task<> LocalDataSaver::KeepAsFound() {
    for (int number = 1;; ++number) {
        std::string key = Format("{0}{1}", kKeptSaveDataKey, number);
        co_await _storage.Load(key);
        if (_storage.HasKey(key) && _storage.GetValue(key) != _repository.Data()) continue;
        _storage.SetValue(key, _repository.Data());
        co_await _storage.Save(key);
        _keptKey = std::move(key);
        co_return;
    }
}

bool LocalDataSaver::TryTakeForNew() {
    if (_keptKey.empty()) return false;
    std::string found = _storage.GetValue(std::exchange(_keptKey, {}));
    const SaveSections sections = ReadSaveText(found);
    auto isThere = [&sections](const ISaveDataProvider* provider) { return sections.Contains(provider->Key()); };
    if (!std::ranges::all_of(_providers, isThere)) return false;
    _repository.StageProfile(std::move(found));
    _repository.UpdateProfileVersion(_migration.FinalVersion());
    _repository.CommitData();
    return true;
}

void LocalDataSaver::HandOut(const std::string& key, const std::string& section) {
    _logger.Debug("Start to deserialize " + key);
    auto provider = std::ranges::find(_providers, key, &ISaveDataProvider::Key);
    if (provider == _providers.end()) return _logger.Debug("load " + key + ", but provider not found");
    try {
        (*provider)->SetData(section);
    } catch (const DataError& error) {
        throw DataError(Format("section \"{0}\" of the save", key), error.what());
    }
    LogSection("load", key, section);
}

Task<> LocalDataSaver::SaveAsync() {
    if (!_mayOverwrite) {
        co_await _storage.Load(kLocalSaveDataKey);
        if (_storage.HasKey(kLocalSaveDataKey)) {
            throw std::logic_error("the stored save has not been loaded, so it is not written over");
        }
        _mayOverwrite = true;
    }
    _logger.Info("<color=green>start</color> saving");
    SaveSections sections;
    for (ISaveDataProvider* provider : _providers) {
        std::string_view key = provider->Key();
        std::string section = provider->GetData();
        LogSection("save", key, section);
        if (!sections.TryAdd(key, std::move(section))) {
            throw std::invalid_argument(Format("two providers have the section key \"{0}\"", key));
        }
    }
    _repository.StageProfile(WriteSaveText(sections));
    _repository.CommitData();
    _logger.Info("all data saved");
}

void LocalDataSaver::LogSection(std::string_view action, std::string_view key, std::string_view section) {
    if (_logger.IsOn(LogLevel::Debug)) _logger.Debug(Format("{0} {1}->{2}", action, key, section));
}

void LocalDataSaver::AddProvider(ISaveDataProvider& provider) {
    _logger.Info(Format("register provider: {0}", provider.Key()));
    Register(provider);
}

void LocalDataSaver::Register(ISaveDataProvider& provider) {
    _providers.push_back(&provider);
    if (auto* lockable = dynamic_cast<ILockableData*>(&provider)) _lockables.push_back(lockable);
    SetAllLocked(true);
}

void LocalDataSaver::RemoveProvider(ISaveDataProvider& provider) {
    std::erase(_providers, &provider);
    std::erase(_lockables, dynamic_cast<ILockableData*>(&provider));
    _logger.Info(Format("unregistered provider: {0}", provider.Key()));
}

void LocalDataSaver::SetAllLocked(bool isLocked) {
    for (ILockableData* lockable : _lockables) lockable->SetLocked(isLocked);
}

}  // namespace game
