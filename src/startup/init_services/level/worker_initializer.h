#pragma once

#include "engine/tasks/task.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class GameState;
class GlobalWorkerDataProvider;
class IEventProvider;
class IGameStateLoader;
class MapLevelService;
class WorkerService;
struct PersistentGameStateData;
struct Worker;

// Creates the level's workers, and assigns them to their saved jobs.
class WorkerInitializer final : public BaseInitService {
public:
    WorkerInitializer(ApplicationEntry& entry, GameState& gameState, IGameStateLoader& loader, IEventProvider& events,
                      MapLevelService& levels, WorkerService& workers, GlobalWorkerDataProvider& globalWorkers)
        : BaseInitService(entry),
          _gameState(gameState),
          _loader(loader),
          _events(events),
          _levels(levels),
          _workers(workers),
          _globalWorkers(globalWorkers) {}

    engine::Task<> Init() override;

private:
    void Restore(const PersistentGameStateData& saved);
    void Attach(Worker& worker, int entityIndex);
    void RequestFigures();

    GameState& _gameState;
    IGameStateLoader& _loader;
    IEventProvider& _events;
    MapLevelService& _levels;
    WorkerService& _workers;
    GlobalWorkerDataProvider& _globalWorkers;
};

}  // namespace game
