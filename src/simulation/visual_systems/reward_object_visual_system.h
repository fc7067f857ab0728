#pragma once

#include "engine/tasks/task.h"
#include "simulation/systems/busy_flag.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AudioService;
class GameState;
class IRewardObjectService;
struct RewardObjectSpawnRequest;

// Makes and ends the views of reward objects. One that may not be shown yet waits in its queue.
class RewardObjectVisualSystem final : public FrameTimeSystem<ExecutionOrder::Visual> {
public:
    RewardObjectVisualSystem(GameState& state, IRewardObjectService& rewardObjects, AudioService& audio)
        : _state(state), _rewardObjects(rewardObjects), _audio(audio) {}

    void DoUpdate(float deltaTime) override;

private:
    engine::Task<> DrainQueues();
    engine::Task<> SpawnView(RewardObjectSpawnRequest request);

    GameState& _state;
    IRewardObjectService& _rewardObjects;
    AudioService& _audio;
    BusyFlag _busy;
};

}  // namespace game
