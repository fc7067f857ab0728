#pragma once

#include "engine/tasks/task.h"
#include "simulation/systems/busy_flag.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class ICommandsProcessor;

// Starts the requested tasks of super workers. This is done late in the frame, when their views exist.
class AssignSuperWorkerSystem final : public FrameTimeSystem<ExecutionOrder::PostProcess> {
public:
    AssignSuperWorkerSystem(GameState& state, ICommandsProcessor& commands) : _state(state), _commands(commands) {}

    void DoUpdate(float) override;

private:
    engine::Task<> AssignQueued();

    GameState& _state;
    ICommandsProcessor& _commands;
    BusyFlag _busy;
};

}  // namespace game
