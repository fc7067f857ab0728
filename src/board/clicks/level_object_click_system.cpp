/*
 * Moves the selection of scenery from one view to the next when the main pointer reports a click
 * that is still available.
 */
#include "board/clicks/level_object_click_system.h"

#include "board/input/i_event_handler.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "map/selection_service.h"
#include "simulation/game_state.h"
#include "simulation/views/level_object_view.h"

namespace game {

using namespace engine;

void LevelObjectClickSystem::DoUpdate(float) {
    const IPointerHandler& pointer = _input.MainPointer();
    if (!pointer.IsClick() || !_state.IsClickAvailable || _isLocked) return;
    // The old view is deselected before the lookup, so a tap that finds nothing leaves nothing
    // selected.
    if (_selectedView) _selectedView->OnDeselect();
    Vector3 ground = _camera.CameraRaycaster->GetWorldPosition(pointer.RawPosition());
    _selectedView = _selection.GetLevelObjectFromWorld(ground.XY());
    if (_selectedView) _selectedView->OnSelect();
}

}  // namespace game
