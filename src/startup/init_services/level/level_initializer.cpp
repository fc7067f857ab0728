/*
 * Runs the build of an island in a fixed order: areas, grid, view, entities, availability, then
 * conflicts and checks. Whether the loader returns a saved level decides between LoadState and
 * CreateState; the steps around them are shared. The results go into the game state, which later
 * init steps such as the camera's read.
 */
#include "startup/init_services/level/level_initializer.h"

#include <algorithm>

#include "map/levels/i_level_creator.h"
#include "map/view/i_level_view_creator.h"
#include "migrations/map/map_migration_service.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "save/timers/game_clock.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "startup/init_services/level/level_areas_loader.h"
#include "startup/init_services/level/level_entities_loader.h"

using namespace engine;

namespace game {
namespace {

// The saved counter, or more if a record has that index already: of two things with the same index, only one would be
// saved.
template <class Record>
int NextIndex(int saved, const std::vector<Record>& taken) {
    // With a saved counter of 5 and records 3 and 7, the result is 8. Without records the counter
    // stays as it is.
    for (const Record& record : taken) saved = std::max(saved, record.Index + 1);
    return saved;
}

}  // namespace

Task<> LevelInitializer::Init() {
    // Init can run more than once, but the migration is set up only the first time.
    if (!IsInitialized()) _migration.Init();
    MarkInitialized();
    // Has to come before the obstructed indices are read or cleared below, so that they belong to
    // this level.
    _obstructed.Data.GetOrCreate().SwitchTo(_mapLevel.Data->LevelId);
    // An earlier pass that failed may have left entities behind.
    _migration.ResetMigrationState();

    PersistentGameStateData* saved = _loader.LevelData();
    _gameState.Areas = saved ? _areas.Load(saved->Areas) : _areas.Create();
    _levelCreator.CreateLevel();
    _viewCreator.CreateLevelView();
    if (saved) {
        LoadState(*saved);
    } else {
        CreateState();
    }
    if (_clock.NeedsSaving()) _gameState.IsDirty = true;
    _entities.SetAvailability(_obstructed.Data->ObstructedEntitiesIndices);
    _levelCreator.InitStationaryItems();
    _migration.ResolveConflictingEntities();
    _migration.ResetMigrationState();
    _entities.Validate();
    // Comes after Validate, so that shared indices are still logged before they are separated.
    if (saved) _entities.SeparateIndices(saved->Entities);
    co_return;
}

Task<> LevelInitializer::Release() {
    _viewCreator.DestroyLevelView();
    co_return;
}

void LevelInitializer::LoadState(const PersistentGameStateData& saved) {
    _gameState.TickTime = DateTime(saved.Tick, DateTimeKind::Utc);
    _gameState.LastEnergyUpdateTime = DateTime(saved.EnergyUpdateTime, DateTimeKind::Utc);
    _gameState.EntityIndex = NextIndex(saved.EntityIndex, saved.Entities);
    _gameState.RewardObjectIndex = NextIndex(saved.RewardObjectIndex, saved.RewardObjects);
    // The areas' new entities come before the saved ones, and the requested ones last, when the
    // check for unique ids can see what was loaded.
    _entities.MigrateAreas(saved.AreasToMigrate);
    _entities.Load(saved.Entities, _obstructed.Data->ObstructedEntitiesIndices);
    _entities.MigrateEntities(saved.EntitiesToSpawn);
}

void LevelInitializer::CreateState() {
    _obstructed.Data->ObstructedEntitiesIndices.clear();  // an event's island may have been played before
    _gameState.TickTime = _time.Current();
    _gameState.LastEnergyUpdateTime = _time.Current();
    _entities.CreateStartingEntities();
    // RewardsInitializer adds the waiting objects with the indices they carry. With three of them
    // the counter starts at 3, which is free if they are numbered from 0.
    _gameState.RewardObjectIndex = static_cast<int>(_mapLevel.Data->RewardObjectsToCreate.size());
    _gameState.IsDirty = true;
}

}  // namespace game
