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

// Knows how many workers the map has, including an extra worker for a time, and what super workers could do now.
class WorkerService {
public:
    WorkerService(GlobalWorkerDataProvider& data, GameState& state, IConfigManager& configs, IEventRouter& events,
                  ITimeService& time, ICommandsProcessor& commands, HighlightService& highlights,
                  MapLevelService& levels);

    // Called at every level load.
    void Initialize();

    // ---- the extra worker
    bool ExtraWorkerActive = false;
    // Negative when his time is over. Then call ResetExtraWorker.
    engine::TimeSpan GetExtraWorkerTimeLeft() const;
    void AddExtraWorker();
    // Updates the number of workers. If the extra worker's time is over, one leaves as soon as any worker is free.
    void ResetExtraWorker();

    // ---- super workers
    void HighlightAvailableEntities(bool isActive);
    bool CanSpeedUpEntity(const GameEntity& entity) const;
    // Whether a super worker can be dropped onto it. An entity can only have one.
    bool TakesSuperWorker(const GameEntity& entity) const;
    // Null when no super worker is free.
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
    int _extraWorkerDuration = 0;  // in seconds
    bool _isRemovalPending = false;
    DisposableCollection _subscriptions;
};

}  // namespace game
