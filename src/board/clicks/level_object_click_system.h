/*
 * Declares a click system that remembers the selected view between updates. Other code can lock it
 * through the limiter interface, and the next update obeys.
 */
#pragma once

#include "board/input/limiters.h"
#include "engine/scene/ref.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CameraRoot;
class GameState;
class IEventHandler;
class LevelObjectView;
class SelectionService;

// Selects the piece of scenery under a tap. The board still handles the tap itself.
class LevelObjectClickSystem final : public ElapsedTimeSystem<ExecutionOrder::Click>, public ILevelObjectClickLimiter {
public:
    LevelObjectClickSystem(GameState& state, IEventHandler& input, SelectionService& selection, CameraRoot& camera)
        : _state(state), _input(input), _selection(selection), _camera(camera) {}

    void DoUpdate(float) override;
    void SetLockState(bool isLocked) override { _isLocked = isLocked; }

private:
    // Const here, so this system can't use up the click.
    const GameState& _state;
    const IEventHandler& _input;
    const SelectionService& _selection;
    const CameraRoot& _camera;
    engine::Ref<LevelObjectView> _selectedView;
    // While this is set, taps change nothing, and a view that was selected before stays selected.
    bool _isLocked = false;
};

}  // namespace game
