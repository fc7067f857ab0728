#include "startup/init_services/level/worker_initializer.h"

#include <algorithm>
#include <stdexcept>

#include "engine/strings/format.h"
#include "features/buildings/workers/worker_service.h"
#include "map/levels/map_level_service.h"
#include "save/entities/entity_dirty_collection.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/global_worker_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/workers/worker.h"
#include "simulation/workers/worker_group.h"

namespace game {

using namespace engine;

Task<> WorkerInitializer::Init() {
    const PersistentGameStateData* saved = _loader.LevelData();
    // The saved pool may include the extra worker, whom the level's number leaves out.
    int count = std::max(_levels.GetWorkerCount(), saved ? static_cast<int>(saved->Workers.size()) : 0);
    _gameState.WorkerGroup = std::make_unique<WorkerGroup>(_events);
    for (int i = 0; i < count; ++i) _gameState.WorkerGroup->Workers.push_back(std::make_shared<Worker>());
    if (saved) Restore(*saved);

    _workers.Initialize();
    _globalWorkers.Data.GetOrCreate();
    _workers.ResetExtraWorker();
    co_return;
}

void WorkerInitializer::Restore(const PersistentGameStateData& saved) {
    for (size_t i = 0; i < saved.Workers.size(); ++i) {
        if (saved.Workers[i].EntityIndex >= 0) Attach(*_gameState.Workers()[i], saved.Workers[i].EntityIndex);
    }
    RequestFigures();
    for (const PersistentWorkerData& timer : saved.Updatables) {
        if (timer.EntityIndex < 0) continue;
        Attach(*_gameState.Updatables().emplace_back(std::make_shared<Worker>()), timer.EntityIndex);
    }
}

void WorkerInitializer::Attach(Worker& worker, int entityIndex) {
    auto entity = std::ranges::find(_gameState.Entities, entityIndex, &GameEntity::Index);
    if (entity == _gameState.Entities.end()) {
        throw std::runtime_error(
            Format("The save has a worker on entity {0}, which is not in the level.", entityIndex));
    }
    worker.Updatable = &(*entity)->Get<IUpdatableEntity>();
    worker.AssignedEntity = *entity;
    _gameState.DirtyStates.Add(*entity, EntityDirtyState::Update);
}

void WorkerInitializer::RequestFigures() {
    auto workers = _gameState.Workers();
    for (const auto& worker : workers) {
        const EntityPtr& entity = worker->AssignedEntity;
        if (!entity || !ShowsWorkers(entity->Type)) continue;
        bool isFirstOnIt = *std::ranges::find(workers, entity, &Worker::AssignedEntity) == worker;
        int count = static_cast<int>(std::ranges::count(workers, entity, &Worker::AssignedEntity));
        if (isFirstOnIt) _gameState.WorkersToSpawn.push_back({entity, count});
    }
}

}  // namespace game
