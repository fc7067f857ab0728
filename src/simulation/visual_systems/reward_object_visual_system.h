#pragma once

#include "engine/tasks/task.h"
#include "simulation/systems/busy_flag.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AudioService;
class GameState;
class IRewardObjectService;
struct RewardObjectSpawnRequest;

// Creates and removes the views of reward objects. A request that must wait stays in its queue.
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
