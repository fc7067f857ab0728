#pragma once

#include <memory>
#include <vector>

#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class ICommandsProcessor;
struct Worker;

// Counts down the timers of workers and updatables, also for the time when the player was away. Releases those whose
// time is over.
class WorkerSystem final : public ElapsedTimeSystem<ExecutionOrder::Default> {
public:
    WorkerSystem(GameState& state, ICommandsProcessor& commands) : _state(state), _commands(commands) {}

    void DoUpdate(float elapsed) override;

private:
    void UpdateWorkers(float elapsed);
    void UpdateUpdatables(float elapsed);
    void Release(const std::shared_ptr<Worker>& worker);

    GameState& _state;
    ICommandsProcessor& _commands;
    std::vector<int> _updatedEntities;  // the indices of entities whose timer was changed in this frame
};

}  // namespace game
