#pragma once

#include "map/obstructed_entities_service.h"
#include "simulation/game_state.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// After a change of the map, puts obstructed entities back onto cells that are free again.
class ObstructedEntitiesSystem final : public FrameTimeSystem<ExecutionOrder::PostProcess> {
public:
    ObstructedEntitiesSystem(GameState& state, ObstructedEntitiesService& obstructed)
        : _state(state), _obstructed(obstructed) {}

    void DoUpdate(float) override {
        if (!_state.IsObstructedEntitiesDirty) return;
        _obstructed.UpdateEntitiesStates();
        _state.IsObstructedEntitiesDirty = false;
    }

private:
    GameState& _state;
    ObstructedEntitiesService& _obstructed;
};

}  // namespace game
