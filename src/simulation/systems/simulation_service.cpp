#include "simulation/systems/simulation_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "framework/updates/update_services.h"
#include "framework/utils/class_name.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "startup/i_application_state.h"

namespace game {

using namespace engine;

namespace {

// When a system has failed in this many frames in a row, the others run without it, so that at least the game is saved.
constexpr int kFramesOfPatience = 60;

}  // namespace

SimulationService::SimulationService(GeneralUpdateService& update, All<ISimulationSystem> systems, ITimeService& time,
                                     IApplicationState& application, GameState& state)
    : UpdatableService(update), _time(time), _application(application), _state(state) {
    for (ISimulationSystem& system : systems) _systems.push_back(&system);
    std::ranges::stable_sort(_systems, {}, &ISimulationSystem::Order);
    _failuresInARow.resize(_systems.size());
    for (ISimulationSystem* system : _systems) {
        if (auto* role = dynamic_cast<IInitSystem*>(system)) _initSystems.push_back(role);
        if (auto* role = dynamic_cast<ICleanupSystem*>(system)) _cleanupSystems.push_back(role);
        if (auto* role = dynamic_cast<IFallbackSystem*>(system)) _fallbackSystems.push_back(role);
    }
}

void SimulationService::DoUpdate(float deltaTime) {
    if (!_application.IsInGame()) return;
    Initialize();
    if (!_state.IsInitialized) return;

    const TimeSpan elapsed = _time.Current() - _state.TickTime;
    RunSystems(deltaTime, static_cast<float>(elapsed.TotalSeconds()));
    for (ICleanupSystem* system : _cleanupSystems) system->DoClean();
}

// A failing system ends the frame, and all are tried again in the next one. If it goes on failing, the others run
// without it.
void SimulationService::Initialize() {
    if (_initSystems.empty()) return;
    const bool isLastTry = ++_initTries > kFramesOfPatience;
    for (IInitSystem* system : _initSystems) {
        if (isLastTry) {
            Guarded("simulation", [system] { system->DoInit(); });
        } else {
            system->DoInit();
        }
    }
    _initSystems.clear();
}

void SimulationService::RunSystems(float deltaTime, float elapsed) {
    // A travel may unload the map in the middle of a frame.
    for (size_t index = 0; index < _systems.size() && _state.IsInitialized; ++index) {
        ISimulationSystem& system = *_systems[index];
        try {
            system.DoUpdate(system.RealtimeOnly() ? deltaTime : elapsed);
            _failuresInARow[index] = 0;
        } catch (...) {
            if (++_failuresInARow[index] > kFramesOfPatience) continue;
            LogError(Format("Error in system {0} {1}: {2}", index, ShortClassName(typeid(system)),
                            DescribeException(std::current_exception())));
            for (IFallbackSystem* fallback : _fallbackSystems) fallback->Fallback();
            return;
        }
    }
}

}  // namespace game
