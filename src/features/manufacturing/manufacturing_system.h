/*
 * Drives production from the simulation's update: DoUpdate hands over to the manufacturing
 * service, which finds what is due. The elapsed time passed in is ignored.
 */
#pragma once

#include "features/manufacturing/manufacturing_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Finishes the goods that are due.
class ManufacturingSystem final : public ElapsedTimeSystem<> {
public:
    explicit ManufacturingSystem(ManufacturingService& manufacturing) : _manufacturing(manufacturing) {}

    void DoUpdate(float) override { _manufacturing.UpdateHousesProducing(); }

private:
    ManufacturingService& _manufacturing;
};

}  // namespace game
