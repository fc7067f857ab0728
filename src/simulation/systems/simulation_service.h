#pragma once

#include <vector>

#include "engine/container/injected.h"
#include "framework/updates/updatable_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class GeneralUpdateService;
class IApplicationState;
class ITimeService;

// Runs all systems, each frame in game. One that fails ends that frame's pass, and the next frame starts afresh; one
// that never stops failing only loses its own turn.
class SimulationService final : public UpdatableService {
public:
    SimulationService(GeneralUpdateService& update, engine::All<ISimulationSystem> systems, ITimeService& time,
                      IApplicationState& application, GameState& state);

    void DoUpdate(float deltaTime) override;

private:
    void RunSystems(float deltaTime, float elapsed);

    ITimeService& _time;
    IApplicationState& _application;
    GameState& _state;
    std::vector<ISimulationSystem*> _systems;
    std::vector<int> _failuresInARow;        // of each
    std::vector<IInitSystem*> _initSystems;  // until all of them have run
    std::vector<ICleanupSystem*> _cleanupSystems;
    std::vector<IFallbackSystem*> _fallbackSystems;
};

}  // namespace game
