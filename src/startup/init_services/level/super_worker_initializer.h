#pragma once

#include "engine/math/vector.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "startup/base_init_service.h"

namespace game {

class ApplicationEntry;
class GameState;
class IGameStateLoader;
class ITimeService;
struct PersistentSuperWorkerTasksData;

// Sends super workers back to their saved jobs, with the working time that they have left.
class SuperWorkerInitializer final : public BaseInitService {
public:
    SuperWorkerInitializer(ApplicationEntry& entry, GameState& gameState, IGameStateLoader& loader, ITimeService& time)
        : BaseInitService(entry), _gameState(gameState), _loader(loader), _time(time) {}

    engine::Task<> Init() override;

private:
    void Restore(const PersistentSuperWorkerTasksData& task);
    EntityPtr EntityAt(engine::Vector2Int cell) const;
    void StopAbandonedTimers();

    GameState& _gameState;
    IGameStateLoader& _loader;
    ITimeService& _time;
};

}  // namespace game
