/*
 * Moves the save between the storage and the providers. Loading fetches the text into the
 * repository, settles its format version, keeps a copy and migrates if it is old, commits, and
 * only then hands the sections out. Saving goes the other way: it collects the providers'
 * sections, stages one text and commits it. _mayOverwrite links the two, as it stays false after a
 * failed load and then stops SaveAsync from replacing a stored save.
 */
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
#include "save/store/newer_save_error.h"
#include "save/store/save_format.h"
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
    // Cleared first, so that a throw anywhere below leaves the stored save protected from
    // SaveAsync.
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
    SaveSections sections = ReadSaveText(_repository.Data());
    SetFormatOf(sections);
    if (_repository.ProfileVersion() < _migration.FinalVersion()) {
        // A trial writes nothing before Keep, so the stored save is still there and needs no copy.
        if (isStored) co_await KeepAsFound(sections);
        _migration.TryMigrateToFinalVersion(_repository);
        sections = ReadSaveText(_repository.Data());
    }
    // Without a migration, this writes a version that SetFormatOf has corrected.
    _repository.CommitData();
    for (const auto& [key, section] : sections) HandOut(key, section);
    _mayOverwrite = true;
}

// The version inside the save counts more than the one stored beside it: one of the two texts may have been replaced
// without the other.
void LocalDataSaver::SetFormatOf(const SaveSections& sections) {
    const int64_t stored = _repository.ProfileVersion();
    // Without a Format section the version is capped at 48: a stored 50 beside such a text gives
    // 48, a stored 40 stays 40.
    const int64_t version = FormatOf(sections).value_or(std::min(stored, kLastUntoldFormat));
    const int64_t newest = std::max(_migration.FinalVersion(), kLastUntoldFormat);
    if (version > newest)
        throw NewerSaveError(Format("the save's format is {0}, and this game knows {1}", version, newest));
    if (version != stored) _repository.UpdateProfileVersion(version);
}

// Copies the text to the first numbered key that is free or already holds the same text, so
// repeated loads of one save don't pile up copies. With other texts under 1 and 2, the copy goes
// to local_player_save_as_found_3.
Task<> LocalDataSaver::KeepAsFound(const SaveSections& sections) {
    const int64_t version = _repository.ProfileVersion();
    auto isThere = [&sections](const ISaveDataProvider* provider) { return sections.Contains(provider->Key()); };
    // If every registered provider has its section but Format is missing, a low version number may
    // be wrong. Such a text is kept unstamped: a Format section with the old version would
    // overrule the 48 that TryTakeForNewer sets.
    const bool mayBeNewer =
        !FormatOf(sections) && version < kLastUntoldFormat && std::ranges::all_of(_providers, isThere);
    const std::string found = mayBeNewer ? _repository.Data() : WithFormat(_repository.Data(), version);
    for (int number = 1;; ++number) {
        std::string key = Format("{0}{1}", kKeptSaveDataKey, number);
        co_await _storage.Load(key);
        if (_storage.HasKey(key) && _storage.GetValue(key) != found) continue;
        _storage.SetValue(key, found);
        co_await _storage.Save(key);
        if (mayBeNewer) _keyOfNewer = std::move(key);
        co_return;
    }
}

// The key is given up on first use, so a second call returns false. The next load finds no Format
// section and a stored 48, takes min(48, 48), and doesn't suspect the text again, as 48 isn't
// below 48.
bool LocalDataSaver::TryTakeForNewer() {
    if (_keyOfNewer.empty()) return false;
    _repository.StageProfile(_storage.GetValue(std::exchange(_keyOfNewer, {})));
    _repository.UpdateProfileVersion(kLastUntoldFormat);
    _repository.CommitData();
    return true;
}

void LocalDataSaver::HandOut(const std::string& key, const std::string& section) {
    _logger.Debug("Start to deserialize " + key);
    auto provider = std::ranges::find(_providers, key, &ISaveDataProvider::Key);
    // A section without a provider is skipped, and the next save, built from the providers alone,
    // no longer has it.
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
        // Throws before anything is staged, so neither the repository nor the stored save changes.
        if (!sections.TryAdd(key, std::move(section))) {
            throw std::invalid_argument(Format("two providers have the section key \"{0}\"", key));
        }
    }
    sections[kFormatSection] = std::to_string(_repository.ProfileVersion());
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

// Locks all sections again, the earlier ones too, even while a Scope is open. Only the pointer is
// kept, so a provider must be removed before it is destroyed.
void LocalDataSaver::Register(ISaveDataProvider& provider) {
    _providers.push_back(&provider);
    if (auto* lockable = dynamic_cast<ILockableData*>(&provider)) _lockables.push_back(lockable);
    SetAllLocked(true);
}

void LocalDataSaver::RemoveProvider(ISaveDataProvider& provider) {
    std::erase(_providers, &provider);
    // For a provider that isn't lockable the cast gives null, which Register never stores, so
    // nothing is erased.
    std::erase(_lockables, dynamic_cast<ILockableData*>(&provider));
    _logger.Info(Format("unregistered provider: {0}", provider.Key()));
}

void LocalDataSaver::SetAllLocked(bool isLocked) {
    for (ILockableData* lockable : _lockables) lockable->SetLocked(isLocked);
}

}  // namespace game
