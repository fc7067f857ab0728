/*
 * Brings the repository's save to a newer format by chaining steps: each starts at the version
 * where the one before ended, and the loop ends when no step starts at the current version. The
 * results stay in the repository's memory until the single commit at the end.
 */
#include "save/store/migration_service.h"

#include <algorithm>
#include <stdexcept>

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "save/store/i_migration_strategy.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/save_format.h"

using namespace engine;

namespace game {
namespace {

std::string RunStep(IMigrationStrategy& step, std::string_view save) {
    std::string name = Format("migration from version {0} to {1}", step.FromVersion(), step.ToVersion());
    // A step to its own or an earlier version could keep the migration loop running forever.
    if (step.ToVersion() <= step.FromVersion()) throw std::logic_error("the " + name + " doesn't lead forward");
    try {
        return step.Migrate(save);
    } catch (const DataError& error) {
        throw DataError(name, error.what());
    }
}

}  // namespace

void MigrationService::TryMigrateToFinalVersion(ISaveDataRepository& dataRepository) {
    if (!dataRepository.IsDataFetched()) dataRepository.FetchData();
    while (IMigrationStrategy* step = StepFrom(dataRepository.ProfileVersion())) {
        std::string migrated = RunStep(*step, dataRepository.Data());
        // Set before CreateBackup, which files the text under the current version. With steps 46
        // to 47 and 47 to 48, a save at 46 gets backups for 47 and 48.
        dataRepository.UpdateProfileVersion(step->ToVersion());
        dataRepository.StageProfile(WithFormat(migrated, step->ToVersion()));
        dataRepository.CreateBackup();
    }
    dataRepository.CommitData();
}

int64_t MigrationService::FinalVersion() const {
    int64_t newest = ISaveDataRepository::kDefaultVersion;
    for (IMigrationStrategy& step : _strategies) newest = std::max<int64_t>(newest, step.ToVersion());
    return newest;
}

IMigrationStrategy* MigrationService::StepFrom(int64_t version) const {
    for (IMigrationStrategy& step : _strategies) {
        // If two steps start at the same version, the first in the list is taken.
        if (step.FromVersion() == version) return &step;
    }
    return nullptr;
}

}  // namespace game
