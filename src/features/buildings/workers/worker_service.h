#pragma once

#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class GlobalWorkerDataProvider;
class HighlightService;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class ITimeService;
class MapLevelService;
struct Worker;

// The size of the level's pool, which an extra worker raises for a time, and what super workers could do right now.
class WorkerService {
public:
    WorkerService(GlobalWorkerDataProvider& data, GameState& state, IConfigManager& configs, IEventRouter& events,
                  ITimeService& time, ICommandsProcessor& commands, HighlightService& highlights,
                  MapLevelService& levels);

    // At every level load.
    void Initialize();

    // ---- the extra worker
    bool ExtraWorkerActive = false;
    // Negative once it has expired: whoever sees that calls ResetExtraWorker.
    engine::TimeSpan GetExtraWorkerTimeLeft() const;
    void AddExtraWorker();
    // Compares the pool with the end time. An expired worker goes as soon as any is free.
    void ResetExtraWorker();

    // ---- super workers
    void HighlightAvailableEntities(bool isActive);
    bool CanSpeedUpEntity(const GameEntity& entity) const;
    // When one is dropped on it. An entity has one at a time.
    bool TakesSuperWorker(const GameEntity& entity) const;
    // Null when none is free.
    EntityPtr GetAvailableSuperWorker() const;

private:
    void OnWorkerStatusChanged(const Worker& worker);
    void RemoveWorker();

    GlobalWorkerDataProvider& _data;
    GameState& _state;
    IConfigManager& _configs;
    IEventRouter& _events;
    ITimeService& _time;
    ICommandsProcessor& _commands;
    HighlightService& _highlights;
    MapLevelService& _levels;
    int _defaultWorkerCount = 0;
    int _extraWorkerDuration = 0;  // seconds
    bool _isRemovalPending = false;
    DisposableCollection _subscriptions;
};

}  // namespace game
