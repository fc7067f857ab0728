#pragma once

#include <optional>

#include "board/input/limiters.h"
#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CameraRoot;
class GameEntityView;
class GameState;
class IEventHandler;
class IMap;
struct CameraMovementsSystemSettings;

// Scrolls the board while something is dragged near the edge of the screen, and moves the camera when an item near the
// edge is tapped.
class CameraMovementSystem final : public FrameTimeSystem<ExecutionOrder::PostMovement>, public ICameraMovementLimiter {
public:
    CameraMovementSystem(const CameraMovementsSystemSettings& settings, GameState& state, IMap& map,
                         IEventHandler& input, CameraRoot& camera)
        : _settings(settings), _state(state), _map(map), _input(input), _camera(camera) {}

    void DoUpdate(float deltaTime) override;
    void SetMovementState(bool isBlocked) override { _isBlocked = isBlocked; }

private:
    void ScrollAtEdge(float deltaTime);
    GameEntityView* FindTappedView() const;
    void AimAt(const GameEntityView& view);
    void Glide(float deltaTime);
    void MoveRig(engine::Vector3 target, float step);
    engine::Vector3 GroundUnder(engine::Vector2 point) const;

    const CameraMovementsSystemSettings& _settings;
    const GameState& _state;
    const IMap& _map;
    const IEventHandler& _input;
    CameraRoot& _camera;

    std::optional<engine::Vector3> _glideTarget;
    bool _isBlocked = false;
};

}  // namespace game
