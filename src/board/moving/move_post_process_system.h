#pragma once

#include "simulation/game_state.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// A system that starts a drag itself forbids the move system to do so. This ends that at the end of the frame.
class MovePostProcessSystem final : public FrameTimeSystem<ExecutionOrder::PostProcess> {
public:
    explicit MovePostProcessSystem(GameState& state) : _state(state) {}
    void DoUpdate(float) override { _state.IsMoveAvailable = true; }

private:
    GameState& _state;
};

}  // namespace game
