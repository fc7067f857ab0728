/*
 * Records what a removal would lose, and later undoes the removal with it. For copies the state of
 * the entity's timer while it still runs. Process places the entity, lets it enter the board, and
 * then writes the timer's state back.
 */
#include "board/removing/commands/restore_entity_command.h"

#include <algorithm>

#include "engine/records/define.h"
#include "map/i_entity_map.h"
#include "map/place_or_wait.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/board_door.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "simulation/workers/worker_group.h"

DEFINE_RECORD(game::RestoreEntityCommand)

namespace game {

using namespace engine;

RestoreEntityCommand RestoreEntityCommand::For(const EntityPtr& entity, const GameState& state) {
    const auto* timer = entity->Find<IUpdatableEntity>();
    // Without a timer the other fields keep their defaults, and Process skips its timer steps.
    if (!timer) return {entity};
    // The timer is plain if an entry of Updatables is assigned to this entity.
    bool isPlain = std::ranges::count(state.WorkerGroup->Updatables, entity, &Worker::AssignedEntity) > 0;
    return {entity, timer->TimeLeft, timer->IsFinished, isPlain};
}

Task<> RestoreEntityCommandHandler::Process(RestoreEntityCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    PlaceOrWait(_map, *entity);
    EnterBoard(_state, entity, ReappearSpawnMethod{.Duration = 0.5f});
    _state.ViewsToUpdate.push_back({entity, MoveCameraUpdateMethod{}});
    if (auto* timer = entity->Find<IUpdatableEntity>()) {
        timer->TimeLeft = command.TimeLeft;
        timer->IsFinished = command.IsFinished;
        timer->IsActive = false;
    }
    // Comes after the timer's values are back, so the new worker gets an entity with the right
    // time left.
    if (command.HadPlainTimer)
        _state.WorkerGroup->AssignWorker(_state.Updatables().emplace_back(std::make_shared<Worker>()), entity);
    _analytics.EntitiesCreatedHandler(entity->Id(), 1, entity->IsActive, "removing_mode", {});
    co_return;
}

}  // namespace game
