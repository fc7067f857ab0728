#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class IEntityProcessor;
class IMainLiveOpsService;
class ProducingHelper;

// Counts down the time of entities that exist only for a while, and removes them.
class TemporaryEntitiesSystem final : public ElapsedTimeSystem<ExecutionOrder::Visual> {
public:
    TemporaryEntitiesSystem(GameState& state, IEntityProcessor& entities, IMainLiveOpsService& liveOps,
                            ProducingHelper& production)
        : _state(state), _entities(entities), _liveOps(liveOps), _production(production) {}

    void DoUpdate(float elapsed) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IMainLiveOpsService& _liveOps;
    ProducingHelper& _production;
};

}  // namespace game
