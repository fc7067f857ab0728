#pragma once

#include "economy/energy/energy_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Adds energy with time. After an absence, all of it is added in the first frame, or before the first reward.
class EnergySystem final : public ElapsedTimeSystem<> {
public:
    explicit EnergySystem(EnergyService& energy) : _energy(energy) {}

    void DoUpdate(float) override {
        if (_energy.IsFreeEnergy()) _energy.UpdateFreeEnergy();
        _energy.Refill();
    }

private:
    EnergyService& _energy;
};

}  // namespace game
