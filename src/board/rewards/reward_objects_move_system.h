#pragma once

#include <optional>
#include <vector>

#include "board/input/limiters.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AudioService;
class CameraRoot;
class GameState;
class IEntityController;
class IEventHandler;
class IRewardObjectService;
class RewardObjectViewBase;
struct RewardObjectSystemSettings;

// A tap opens a reward object, and a drag moves it. If it is left outside its area, it moves back.
class RewardObjectsMoveSystem final : public FrameTimeSystem<ExecutionOrder::Click - 1>, public IRewardObjectLimiter {
public:
    RewardObjectsMoveSystem(GameState& state, const RewardObjectSystemSettings& settings, IEventHandler& input,
                            IEntityController& controller, CameraRoot& camera, AudioService& audio,
                            IRewardObjectService& rewardObjects)
        : _state(state),
          _settings(settings),
          _input(input),
          _controller(controller),
          _camera(camera),
          _audio(audio),
          _rewardObjects(rewardObjects) {}

    void DoUpdate(float deltaTime) override;

private:
    engine::Vector3 GroundUnder(engine::Vector2 pointer) const;
    // Its index in the list of spawned ones.
    std::optional<int> FindAt(engine::Vector3 ground) const;
    void Open(engine::Vector3 ground);
    void PickUp(engine::Vector3 ground);
    void Drag();
    void ReturnToArea(float deltaTime);

    GameState& _state;
    const RewardObjectSystemSettings& _settings;
    const IEventHandler& _input;
    IEntityController& _controller;
    CameraRoot& _camera;
    AudioService& _audio;
    const IRewardObjectService& _rewardObjects;

    bool _isDragActive = false;
    engine::Vector3 _moveShift;                                  // from the pointer to the dragged object
    std::vector<engine::Ref<RewardObjectViewBase>> _movedViews;  // released, and not yet back inside the area
};

}  // namespace game
