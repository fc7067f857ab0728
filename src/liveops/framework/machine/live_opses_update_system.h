#pragma once

#include "engine/time/date_time.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class GameState;
class ITimeService;
class LiveOpsDataProvider;
class LiveOpsesService;
class LiveOpsesUIService;
struct BaseLiveOpsData;

// Starts a pass when a run or a cooldown is over, and reminds the player shortly before an event ends.
class LiveOpsesUpdateSystem final : public ElapsedTimeSystem<ExecutionOrder::Meta> {
public:
    LiveOpsesUpdateSystem(LiveOpsesService& liveOpses, LiveOpsesUIService& ui, LiveOpsDataProvider& section,
                          ITimeService& time, GameState& state)
        : _liveOpses(liveOpses), _ui(ui), _section(section), _time(time), _state(state) {}

    void DoUpdate(float elapsed) override;

private:
    void Remind(BaseLiveOpsData& record, engine::DateTime now);

    LiveOpsesService& _liveOpses;
    const LiveOpsesUIService& _ui;
    LiveOpsDataProvider& _section;
    const ITimeService& _time;
    GameState& _state;
};

}  // namespace game
