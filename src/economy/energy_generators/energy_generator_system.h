#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class IEnergyGeneratorService;

// Fills the active generators. It runs before their timers do, so that one that has run out while the player was away
// still gets what it made until then.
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
