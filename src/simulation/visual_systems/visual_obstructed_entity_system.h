#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;

// Shows an entity in grey, and marks its cells, while another object stands on them.
class VisualObstructedEntitySystem final : public FrameTimeSystem<ExecutionOrder::Visual> {
public:
    explicit VisualObstructedEntitySystem(GameState& state) : _state(state) {}

    void DoUpdate(float deltaTime) override;

private:
    GameState& _state;
};

}  // namespace game
