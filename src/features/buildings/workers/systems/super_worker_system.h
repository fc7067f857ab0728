#pragma once

#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class ICommandsProcessor;

// Runs the tasks of super workers. They stop while the player is away.
class SuperWorkerSystem final : public FrameTimeSystem<ExecutionOrder::Default> {
public:
    SuperWorkerSystem(GameState& state, ICommandsProcessor& commands) : _state(state), _commands(commands) {}

    void DoUpdate(float deltaTime) override;

private:
    GameState& _state;
    ICommandsProcessor& _commands;
};

}  // namespace game
