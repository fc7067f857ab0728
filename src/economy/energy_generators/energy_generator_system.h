#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class IEnergyGeneratorService;

// Fills the active generators. It runs before their timers, so that a generator whose time ended while the player was
// away still gives what it made before that.
class EnergyGeneratorSystem final : public ElapsedTimeSystem<> {
public:
    EnergyGeneratorSystem(IEnergyGeneratorService& generators, GameState& state)
        : _generators(generators), _state(state) {}

    void DoUpdate(float elapsed) override;

private:
    IEnergyGeneratorService& _generators;
    GameState& _state;
};

}  // namespace game
