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

// Runs all systems in each frame of the game. If a system fails, the frame ends, and the next one runs all again. If it
// fails again and again, the other systems run without it.
class SimulationService final : public UpdatableService {
public:
    SimulationService(GeneralUpdateService& update, engine::All<ISimulationSystem> systems, ITimeService& time,
                      IApplicationState& application, GameState& state);

    void DoUpdate(float deltaTime) override;

private:
    void Initialize();
    void RunSystems(float deltaTime, float elapsed);

    ITimeService& _time;
    IApplicationState& _application;
    GameState& _state;
    std::vector<ISimulationSystem*> _systems;
    std::vector<int> _failuresInARow;        // one for each system
    std::vector<IInitSystem*> _initSystems;  // those that haven't run yet
    int _initTries = 0;
    std::vector<ICleanupSystem*> _cleanupSystems;
    std::vector<IFallbackSystem*> _fallbackSystems;
};

}  // namespace game
