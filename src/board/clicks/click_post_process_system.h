#pragma once

#include "simulation/game_state.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Each frame's tap can be taken by one system only. This makes the next frame's available again.
class ClickPostProcessSystem final : public FrameTimeSystem<ExecutionOrder::PostProcess> {
public:
    explicit ClickPostProcessSystem(GameState& state) : _state(state) {}
    void DoUpdate(float) override { _state.IsClickAvailable = true; }

private:
    GameState& _state;
};

}  // namespace game
