#include "features/buildings/workers/systems/visual_worker_system.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "features/buildings/workers/views/worker_view.h"
#include "features/buildings/workers/worker_animation_data.h"
#include "framework/assets/i_assets_factory.h"
#include "map/i_map.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/take_first.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void VisualWorkerSystem::DoUpdate(float) {
    bool hasWork = !_state.WorkersToSpawn.empty() || !_state.WorkersToRemove.empty();
    if (hasWork && !_busy) DrainQueues().Forget();
}

Task<> VisualWorkerSystem::DrainQueues() {
    BusyFlag::Raised busy(_busy);
    while (!_state.WorkersToSpawn.empty()) {
        AttachWorkerRequest request = TakeFirst(_state.WorkersToSpawn);
        EntityPtr entity = _map.GetEntityOnCell(request.Entity->Position());
        if (!entity || !entity->View || entity->Get<IUpdatableEntity>().IsFinished) continue;

        auto* places = dynamic_cast<IWorkerAnimationDataProvider*>(entity->View->Visual.Get());
        if (places && !places->GetWorkerAnimationData().Positions.empty()) {
            SpawnPlaced(places->GetWorkerAnimationData(), entity, request.WorkersCount).Forget();
        } else {
            co_await SpawnFigure(entity, 0);
        }
    }
    while (!_state.WorkersToRemove.empty()) RemoveFigure(TakeFirst(_state.WorkersToRemove).View);
}

Task<> VisualWorkerSystem::SpawnPlaced(WorkerAnimationData data, EntityPtr entity, int count) {
    if (std::ssize(data.Positions) < count) {
        LogError(Format("Trying to assign {0} workers on {1}. Only {2} available!", count, entity->Id(),
                        data.Positions.size()));
        co_return;
    }
    for (int i = 0; i < count; ++i) {
        Ref<WorkerView> figure = co_await SpawnFigure(entity, data.SpawnDelay);
        if (!figure) co_return;
        figure->Owner().SetPosition(data.Positions[i]->Position());
        figure->Owner().SetRotation(data.Positions[i]->Rotation());
    }
}

Task<Ref<WorkerView>> VisualWorkerSystem::SpawnFigure(EntityPtr entity, float delay) {
    if (!entity->View) co_return nullptr;
    Task<Ref<WorkerView>> made = _assets.Instantiate<WorkerView>("WorkerView", entity->View->Owner());
    Ref<WorkerView> figure = co_await made;
    if (!figure) co_return nullptr;
    figure->EntityView = entity->View;
    figure->OnSpawn(delay);
    _state.WorkerViews.push_back(figure);
    co_return figure;
}

void VisualWorkerSystem::RemoveFigure(const Ref<GameEntityView>& view) {
    // Figures are destroyed together with the view that they stand on.
    std::erase(_state.WorkerViews, nullptr);
    auto found =
        std::ranges::find_if(_state.WorkerViews, [&](const auto& figure) { return figure->EntityView == view; });
    if (found == _state.WorkerViews.end()) return;
    Ref<WorkerView> figure = *found;
    _state.WorkerViews.erase(found);
    figure->Remove();
}

}  // namespace game
