#pragma once

#include "simulation/game_state.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// A system that starts a drag of its own keeps the move system from starting one, for that frame only.
class MovePostProcessSystem final : public FrameTimeSystem<ExecutionOrder::PostProcess> {
public:
    explicit MovePostProcessSystem(GameState& state) : _state(state) {}
    void DoUpdate(float) override { _state.IsMoveAvailable = true; }

private:
    GameState& _state;
};

}  // namespace game
