#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

// For visual effects that follow a drag. There are none yet: the move system moves the dragged view itself.
class MoveVisualSystem final : public FrameTimeSystem<ExecutionOrder::PostMovement> {
public:
    void DoUpdate(float) override {}
};

}  // namespace game
