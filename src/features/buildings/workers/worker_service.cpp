/*
 * Adds and removes the extra worker of a map, and decides which entities a super worker can help.
 * The map's default worker count is the yardstick: a different total means that an extra worker is
 * present. His end time is stored in the global worker data and compared with local time. If
 * nobody is free when it passes, the removal is kept pending, and the next event about a free
 * worker completes it. Initialize must run first, as it sets the default count and the duration.
 */
#include "features/buildings/workers/worker_service.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "engine/log/log.h"
#include "features/buildings/workers/commands/buy_extra_worker_command.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "save/sections/global_worker_data.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/highlight_service.h"
#include "simulation/workers/worker.h"
#include "simulation/workers/worker_group.h"
#include "simulation/workers/worker_queries.h"

namespace game {

using namespace engine;

WorkerService::WorkerService(GlobalWorkerDataProvider& data, GameState& state, IConfigManager& configs,
                             IEventRouter& events, ITimeService& time, ICommandsProcessor& commands,
                             HighlightService& highlights, MapLevelService& levels)
    : _data(data),
      _state(state),
      _configs(configs),
      _events(events),
      _time(time),
      _commands(commands),
      _highlights(highlights),
      _levels(levels) {
    events.Get<WorkerStatusChangedEvent>()
        .Subscribe([this](const std::shared_ptr<Worker>& worker) { OnWorkerStatusChanged(*worker); })
        .AddTo(_subscriptions);
}

void WorkerService::Initialize() {
    _defaultWorkerCount = _levels.GetWorkerCount();
    const auto* duration = _configs.Get<MetaConfig>(Constants::kExtraWorkerDurationKey);
    // Without the config entry the duration is 0 seconds.
    _extraWorkerDuration = duration ? duration->GetInt() : 0;
    _isRemovalPending = false;  // otherwise the removal from another map would be applied to this one
}

TimeSpan WorkerService::GetExtraWorkerTimeLeft() const {
    return _data.Data->AdditionalWorkerEndTime - _time.CurrentLocal();
}

void WorkerService::AddExtraWorker() {
    if (ExtraWorkerActive) return;
    ExtraWorkerActive = true;
    // If his time had run out but nobody was free to leave, the extra worker is still in the
    // group. Cancelling the removal then keeps him; adding another would leave the map with two
    // extra workers. The purchase command below runs in both cases.
    bool isStillThere = std::exchange(_isRemovalPending, false);
    if (!isStillThere) {
        _events.Trigger<WorkerStatusChangedEvent>(_state.WorkerGroup->Workers.emplace_back(std::make_shared<Worker>()));
    }
    _commands.Execute(BuyExtraWorkerCommand{_extraWorkerDuration}).Forget();
}

void WorkerService::ResetExtraWorker() {
    // With a default of 2, a total of 3 and the end time passed, one worker leaves now if any is
    // free. If all 3 are busy, the flag goes off at once but the total stays 3 until one is free.
    bool hasExtraWorker = _state.WorkerGroup->TotalWorkerCount() != _defaultWorkerCount;
    ExtraWorkerActive = hasExtraWorker && _time.CurrentLocal() < _data.Data->AdditionalWorkerEndTime;
    if (!hasExtraWorker || ExtraWorkerActive) return;
    _isRemovalPending = _state.WorkerGroup->FreeWorkerCount() == 0;
    if (!_isRemovalPending) RemoveWorker();
}

void WorkerService::OnWorkerStatusChanged(const Worker& worker) {
    // The order matters: an event about a busy worker leaves the removal pending. The flag is
    // cleared before RemoveWorker, which triggers the same event with a free worker; otherwise
    // that nested call would remove a second one.
    if (worker.IsFree() && std::exchange(_isRemovalPending, false)) RemoveWorker();
}

void WorkerService::RemoveWorker() {
    // Whichever worker is free leaves, not necessarily the one who was added.
    std::shared_ptr<Worker> worker = _state.WorkerGroup->GetFreeWorker();
    if (!worker) return LogError("Trying to remove worker when none available");
    ExtraWorkerActive = false;
    // Erased before the event, so that listeners who count the workers, such as the panel, see the
    // new total.
    std::erase(_state.WorkerGroup->Workers, worker);
    _state.IsDirty = true;
    _events.Trigger<WorkerStatusChangedEvent>(worker);
}

void WorkerService::HighlightAvailableEntities(bool isActive) {
    for (const Ref<GameEntityView>& view : _state.SpawnedViews) {
        // Views may be gone or have no entity, so both are checked before the entity is used.
        if (!view || !view->Entity || !view->Entity->IsAvailable() || !CanSpeedUpEntity(*view->Entity)) continue;
        if (isActive) {
            _highlights.HighlightDisabledEntity(*view);
        } else {
            _highlights.UnhighlightDisabledEntity(*view);
        }
    }
}

bool WorkerService::CanSpeedUpEntity(const GameEntity& entity) const {
    // A super worker can be dropped onto a generator of products, but the generator doesn't ask for one.
    return entity.Type != EntityType::ProductSourceGenerator && TakesSuperWorker(entity);
}

bool WorkerService::TakesSuperWorker(const GameEntity& entity) const {
    if (IsSuperWorkerTarget(_state, entity)) return false;
    // A lambda, so the timer is looked up only for the types below that ask for it, and only after
    // their own condition holds.
    auto hasTimeLeft = [&] { return !entity.Get<IUpdatableEntity>().IsFinished; };
    switch (entity.Type) {
        // A stub has no timer check here: it takes a super worker as long as it isn't active.
        case EntityType::Stub: return !entity.IsActive;
        case EntityType::SourceGenerator:
        case EntityType::ProductSourceGenerator:
        case EntityType::StaticSourceGenerator:
            // A generator has something to speed up only during its timeout. Between timeouts it
            // takes nobody.
            return entity.Get<SourceGeneratorComponent>().IsOnTimeout && hasTimeLeft();
        case EntityType::House: return entity.Get<HouseComponent>().IsBuilt && hasTimeLeft();
        case EntityType::StaticRandomSourceGenerator: return hasTimeLeft();
        default: return false;
    }
}

// Returns the first match, so while several super workers are free, repeated calls don't spread
// the work among them.
EntityPtr WorkerService::GetAvailableSuperWorker() const {
    return FirstWhere(_state, [this](const GameEntity& entity) {
        return entity.Type == EntityType::Builder && entity.IsAvailable() && !IsSuperWorkerAtWork(_state, entity);
    });
}

}  // namespace game
