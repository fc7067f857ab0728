/*
 * Keeps counts of workers, unlocked areas and unlocked aviaries in the stored analytics data and
 * copies them into the event parameters. The constructor subscribes to game events, and the
 * handlers count again from the game state instead of adjusting a number, so a repeated event does
 * no harm. A count is made only on the type of map it belongs to, and elsewhere the stored number
 * stays as it was.
 */
#include "services/analytics/globals/game_state_global_analytics_provider.h"

#include <algorithm>

#include "board/merging/merge.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/areas/area.h"
#include "map/areas/unlock_schemes.h"
#include "map/grid/object_availability.h"
#include "map/levels/map_level_service.h"
#include "save/config/entity_type.h"
#include "save/config/world/map_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/super_worker_task.h"
#include "simulation/workers/worker_group.h"

namespace game {

using namespace engine;

namespace {

// These workers are entities on the board, and are counted on top of those in the state's
// WorkerGroup.
bool IsSuperWorker(const EntityPtr& entity) { return entity->Type == EntityType::Builder; }

}  // namespace

GameStateGlobalAnalyticsProvider::GameStateGlobalAnalyticsProvider(
    IAnalyticsService& dispatcher, PlayerDataProvider& player, MapLevelDataProvider& mapLevel,
    AnalyticsDataProvider& data, GameState& state, Lazy<MapLevelService> mapLevels, IEventRouter& events)
    : GlobalAnalyticsProvider(dispatcher),
      _player(player),
      _mapLevel(mapLevel),
      _data(data),
      _state(state),
      _mapLevels(mapLevels) {
    // Ignores what the event contains, since CountWorkers reads all it needs from the state. The
    // handler captures this, so it must not be called after the object is gone.
    auto workers = [this](const auto&) { CountWorkers(); };
    // Counts again only if the list has a super worker, which spares a walk over all entities when
    // anything else is created.
    auto newWorkers = [this](const Entities& entities) {
        if (std::ranges::any_of(entities, IsSuperWorker)) CountWorkers();
    };
    events.Get<WorkerStatusChangedEvent>().Subscribe(workers).AddTo(_subscriptions);
    events.Get<EntitiesCreatedEvent>().Subscribe(newWorkers).AddTo(_subscriptions);
    // The inner handler is captured by copy, because the local variable ends with the constructor
    // while the subscription lives on.
    events.Get<MergeEvent>()
        .Subscribe([newWorkers](const Merge& merge) { newWorkers(merge.ForGood()); })
        .AddTo(_subscriptions);
    events.Get<AreaCellsUnlocked>().Subscribe(workers).AddTo(_subscriptions);
    events.Get<SuperWorkerAssignedEvent>().Subscribe(workers).AddTo(_subscriptions);
    events.Get<SuperWorkerFinishedEvent>().Subscribe(workers).AddTo(_subscriptions);
    events.Get<AreaUnlockedEvent>().Subscribe([this](const auto&) { CountAreas(); }).AddTo(_subscriptions);
    events.Get<AviaryUnlockedEvent>().Subscribe([this](const auto&) { CountAviaries(); }).AddTo(_subscriptions);
}

void GameStateGlobalAnalyticsProvider::AppendParameters(AnalyticsParameters& dataToAppend) {
    if (!_player.Data || !_mapLevel.Data) return;
    // This has to be a reference to the stored record, so that the counts made by the next two
    // lines are seen when the values are copied below.
    const AnalyticsData& data = _data.Updated();
    // A 0 is taken as not counted yet. If the true number is 0, or the player is on another map,
    // the attempt is repeated on each call and 0 is sent.
    if (data.UnlockedAreas == 0) CountAreas();
    if (data.UnlockedAviaries == 0) CountAviaries();
    dataToAppend["territory_number"] = data.UnlockedAreas;
    dataToAppend["aviary_number"] = data.UnlockedAviaries;
    dataToAppend["workers"] = data.TotalWorkerCount;
    dataToAppend["available_workers"] = data.AvailableWorkerCount;
}

// Without level data the answer is false for each type, so no count overwrites its stored number
// then.
bool GameStateGlobalAnalyticsProvider::IsOn(MapLevelType type) const {
    return _mapLevel.Data && _mapLevels->TryGetLevelType(_mapLevel.Data->LevelId) == type;
}

void GameStateGlobalAnalyticsProvider::CountWorkers() {
    // Returning early keeps the last numbers, where counting in a state that isn't ready would
    // replace them.
    if (!IsOn(MapLevelType::Main) || !_state.IsInitialized || !_state.WorkerGroup) return;
    AnalyticsData& data = _data.Updated();
    // The numbers of the group overwrite the old ones before super workers are added, so repeated
    // counts don't pile up. With 5 group workers of whom 3 are free, and 2 available super workers
    // of whom one has a task, the total is 7 and 4 are available.
    data.TotalWorkerCount = _state.WorkerGroup->TotalWorkerCount();
    data.AvailableWorkerCount = _state.WorkerGroup->FreeWorkerCount();
    for (const EntityPtr& entity : _state.Entities) {
        if (!IsSuperWorker(entity) || entity->Availability() != ObjectAvailability::Available) continue;
        ++data.TotalWorkerCount;
        // A super worker is busy as soon as one task names it as its worker.
        if (std::ranges::count(_state.SuperWorkerTasks, entity, &SuperWorkerTask::WorkerEntity) == 0)
            ++data.AvailableWorkerCount;
    }
}

void GameStateGlobalAnalyticsProvider::CountAreas() {
    if (!IsOn(MapLevelType::Main)) return;
    _data.Updated().UnlockedAreas = static_cast<int>(std::ranges::count_if(_state.Areas, [](const auto& area) {
        // Area 0 and areas with another unlock type are left out even when they are unlocked. The
        // scheme is checked last, so it isn't read for locked areas or for area 0.
        return area->IsUnlocked() && area->Index > 0 && area->UnlockScheme->UnlockType() == AreaUnlockType::Resources;
    }));
}

void GameStateGlobalAnalyticsProvider::CountAviaries() {
    if (!IsOn(MapLevelType::Zoo)) return;
    _data.Updated().UnlockedAviaries =
        static_cast<int>(std::ranges::count_if(_state.Entities, [](const EntityPtr& entity) {
            // The type is checked first, so that the component is requested only from aviaries.
            return entity->Type == EntityType::Aviary && entity->Get<AviaryComponent>().IsUnlocked;
        }));
}

}  // namespace game
