#include <algorithm>

#include "features/buildings/workers/worker_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

// He sends the beaver to what takes longest.
HABIT(Goal, "beaver") {
    constexpr float kWorthABeaver = 60;  // seconds
    Entities usable = player.Usable();
    auto beaver = std::ranges::find(usable, EntityType::Builder, &GameEntity::Type);
    if (beaver == usable.end()) return false;
    auto timeLeft = [](const EntityPtr& entity) { return entity->Get<IUpdatableEntity>().TimeLeft; };
    EntityPtr slowest;
    for (const EntityPtr& entity : usable) {
        if (!player.Run.Get<WorkerService>().TakesSuperWorker(*entity) || timeLeft(entity) < kWorthABeaver) continue;
        if (!slowest || timeLeft(entity) > timeLeft(slowest)) slowest = entity;
    }
    return slowest && (player.Drag((*beaver)->Position(), slowest->Position()), true);
}
