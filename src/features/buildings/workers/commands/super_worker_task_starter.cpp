#include "features/buildings/workers/commands/super_worker_task_starter.h"

#include "economy/currencies/time_calculation_service.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "map/grid/i_map_object.h"
#include "map/grid/level_cell.h"
#include "map/grid/placeholder_object.h"
#include "map/i_entity_map.h"
#include "save/config/entity_type.h"
#include "save/entities/entity_dirty_collection.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_destroy_methods.h"
#include "simulation/requests/view_requests.h"
#include "simulation/requests/view_update_methods.h"
#include "simulation/workers/super_worker_task.h"

namespace game {

using namespace engine;

void SuperWorkerTaskStarter::Start(const EntityPtr& target, const EntityPtr& superWorker) {
    auto& timer = target->Get<IUpdatableEntity>();
    auto& budget = superWorker->Get<SuperWorkerComponent>();
    std::shared_ptr<IMapObject> placeholder = TakeOffTheMap(*superWorker, *target);

    if (target->Type == EntityType::Stub) timer.TimeLeft = _times.GetActualCompletionTime(timer.TimeLeft);
    _state.SuperWorkerTasks.push_back(std::make_shared<SuperWorkerTask>(SuperWorkerTask{
        .WorkerEntity = superWorker,
        .TargetEntity = target,
        .Worker = superWorker->View,
        .Target = target->View,
        .WorkerComponent = &budget,
        .TargetUpdatable = &timer,
        .WorkerResultTime = budget.TimeLeft - timer.TimeLeft,
        .TargetResultTime = std::max(timer.TimeLeft - budget.TimeLeft, 0.f),
        .WorkerSpeed = _assignment.GetSuperWorkerSpeed(budget.TimeLeft, timer.TimeLeft),
        .Placeholder = std::move(placeholder),
    }));
    timer.IsActive = true;
    _state.DirtyStates.Add(target, EntityDirtyState::Update);
    _state.ViewsToUpdate.push_back({target, ViewVisualUpdateMethod{}});
    _events.Trigger<SuperWorkerAssignedEvent>(superWorker);
}

std::shared_ptr<IMapObject> SuperWorkerTaskStarter::TakeOffTheMap(GameEntity& superWorker, const GameEntity& target) {
    if (superWorker.View) _state.ViewsToRemove.push_back({superWorker.View, SuperWorkerDestroyMethod{target.View}});
    _map.RemoveObject(superWorker);
    // If he was obstructed, he had no cell that could be reserved.
    if (_map.GetCell(superWorker.Position()).MapObject()) return nullptr;
    auto placeholder = std::make_shared<PlaceholderObject>(superWorker.Position());
    _map.PlaceObject(*placeholder, placeholder->Position(), true, false);
    return placeholder;
}

}  // namespace game
