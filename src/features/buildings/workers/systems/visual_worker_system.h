#pragma once

#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/busy_flag.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameEntityView;
class GameState;
class IAssetsFactory;
class IMap;
class WorkerView;
struct WorkerAnimationData;

// Shows and removes the figures of workers on entities, as requested.
class VisualWorkerSystem final : public ElapsedTimeSystem<ExecutionOrder::Visual + 1> {
public:
    VisualWorkerSystem(GameState& state, IAssetsFactory& assets, IMap& map)
        : _state(state), _assets(assets), _map(map) {}

    void DoUpdate(float) override;

private:
    engine::Task<> DrainQueues();
    engine::Task<> SpawnPlaced(WorkerAnimationData data, EntityPtr entity, int count);
    // Empty when the entity has no view.
    engine::Task<engine::Ref<WorkerView>> SpawnFigure(EntityPtr entity, float delay);
    void RemoveFigure(const engine::Ref<GameEntityView>& view);

    GameState& _state;
    IAssetsFactory& _assets;
    IMap& _map;
    BusyFlag _busy;
};

}  // namespace game
