/*
 * Pans the camera with the second pointer while an entity is being moved, by passing the stretch
 * between the last position and the present one to the camera's movement processor.
 */
#include "board/camera/secondary_movement_system.h"

#include "board/input/i_event_handler.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void SecondaryMovementSystem::DoUpdate(float) {
    if (_isBlocked || !_state.MovingEntity) return;
    const IPointerHandler& pointer = _input.SecondaryPointer();
    CameraMovementProcessor& movement = *_camera.MovementProcessor;
    if (pointer.DragStarted()) {
        // Without this, the first step would be measured from where the previous drag ended.
        _lastPosition = pointer.Position();
        movement.ResetInertiaTarget();
    }
    if (pointer.DragInProcess() && _camera.InputProcessor->PositionWithinBorder(pointer.Position())) {
        movement.ProcessMovement(_lastPosition, pointer.Position());
        movement.PostProcessMovement();
        _lastPosition = pointer.Position();
    }
}

}  // namespace game
