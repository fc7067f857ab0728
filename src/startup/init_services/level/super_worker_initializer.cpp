#include "startup/init_services/level/super_worker_initializer.h"

#include <algorithm>
#include <stdexcept>

#include "engine/strings/format.h"
#include "save/config/entity_type.h"
#include "save/entities/entity_dirty_collection.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/time/i_time_service.h"
#include "simulation/workers/worker_queries.h"

namespace game {

using namespace engine;

Task<> SuperWorkerInitializer::Init() {
    const PersistentGameStateData* saved = _loader.LevelData();
    if (!saved) co_return;
    for (const PersistentSuperWorkerTasksData& task : saved->SuperWorkerTasks) {
        if (task.TargetX >= 0) Restore(task);
    }
    StopAbandonedTimers();
}

void SuperWorkerInitializer::Restore(const PersistentSuperWorkerTasksData& task) {
    EntityPtr target = EntityAt({task.TargetX, task.TargetY});
    EntityPtr superWorker = EntityAt({task.WorkerX, task.WorkerY});
    const float timeLeft = target->Get<IUpdatableEntity>().TimeLeft;
    float& budget = superWorker->Get<SuperWorkerComponent>().TimeLeft;
    if (IsTimerTended(_gameState, *target)) {
        float remaining = timeLeft - static_cast<float>((_time.CurrentLocal() - task.Date).TotalSeconds());
        budget = std::max(task.WorkerResultTime, 0.f) + (remaining > 0 ? std::min(task.RestWork, remaining) : 0);
    } else {
        // The target's timer hasn't run since the save, so all its remaining time is still to be worked off.
        budget = std::max(task.WorkerResultTime + timeLeft, 0.f);
    }
    // The super worker may not resume the job, and then nothing else would save its new budget.
    _gameState.DirtyStates.Add(superWorker, EntityDirtyState::Update);
    _gameState.SuperWorkersToAssign.push_back({superWorker, target});
}

EntityPtr SuperWorkerInitializer::EntityAt(Vector2Int cell) const {
    auto found = std::ranges::find(_gameState.Entities, cell, &GameEntity::Position);
    if (found != _gameState.Entities.end()) return *found;
    throw std::runtime_error(
        Format("The save has a super worker's job at {0}:{1}, where nothing stands.", cell.X, cell.Y));
}

// Saves of earlier versions lack most jobs but hold their running timers. An entity with such a timer could never be
// started again, so the timers are stopped.
void SuperWorkerInitializer::StopAbandonedTimers() {
    for (const EntityPtr& entity : _gameState.Entities) {
        auto* timer = entity->Find<IUpdatableEntity>();
        if (!timer || !timer->IsActive) continue;
        const auto* generator = entity->Find<SourceGeneratorComponent>();
        if (entity->Type != EntityType::Stub && !(generator && generator->IsOnTimeout)) continue;
        bool isResumed = std::ranges::count(_gameState.SuperWorkersToAssign, entity, &SuperWorkerRequest::Target) > 0;
        if (isResumed || IsTimerTended(_gameState, *entity)) continue;
        timer->IsActive = false;
        _gameState.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
}

}  // namespace game
