/*
 * Runs a step of the camera's pan in each frame in which an entity is moving, and can be suspended
 * through the limiter interface.
 */
#pragma once

#include "board/input/limiters.h"
#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CameraRoot;
class GameState;
class IEventHandler;

// While one finger holds an entity, a second one pans the camera.
class SecondaryMovementSystem final : public FrameTimeSystem<ExecutionOrder::PostMovement + 1>,
                                      public ICameraMovementLimiter {
public:
    SecondaryMovementSystem(GameState& state, IEventHandler& input, CameraRoot& camera)
        : _state(state), _input(input), _camera(camera) {}

    void DoUpdate(float) override;
    void SetMovementState(bool isBlocked) override { _isBlocked = isBlocked; }

private:
    const GameState& _state;
    const IEventHandler& _input;
    CameraRoot& _camera;
    // Where the second pointer was at the last step; the next step is measured from here.
    engine::Vector2 _lastPosition;
    bool _isBlocked = false;
};

}  // namespace game
