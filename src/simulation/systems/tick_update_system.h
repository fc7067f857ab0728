#pragma once

#include "simulation/game_state.h"
#include "simulation/systems/simulation_system.h"
#include "simulation/time/i_time_service.h"

namespace game {

// Runs first, so that a failing system can't make the same time count twice.
class TickUpdateSystem final : public ElapsedTimeSystem<ExecutionOrder::Default - 1> {
public:
    TickUpdateSystem(GameState& state, ITimeService& time) : _state(state), _time(time) {}

    void DoUpdate(float) override { _state.TickTime = _time.Current(); }

private:
    GameState& _state;
    ITimeService& _time;
};

}  // namespace game
