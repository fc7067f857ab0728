#include "ui/sequence/actions/board_actions.h"

#include "engine/loop/frame_loop.h"
#include "liveops/islands/i_island_bridges.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"

namespace game {

using namespace engine;

MoveCameraAction::MoveCameraAction(CameraRoot& camera) : _camera(camera) {}

Task<> MoveCameraAction::Start() {
    _camera->FocusController->Focus(&Target());
    co_return;
}

void MoveCameraAction::Update() {
    if (_camera->FocusController->ReachedFocusTarget()) SetFinished();
}

Object& MoveCameraToAreaAction::Target() const { return _area->AreaView->Owner(); }

Object& MoveCameraToEntityAction::Target() const { return *_entity->View->VisualRoot; }

Task<> ShowWorldMarkerAction::Start() {
    _helper.ShowWorldMarker(*_entity->View->VisualRoot, _offset, _angle)->SetSelfDestruct(_timeLeft);
    co_return;
}

void ShowWorldMarkerAction::Update() {
    _timeLeft -= FrameLoop::Current().Clock().Delta;
    if (_timeLeft < 0) SetFinished();
}

Task<> SpawnIslandBridgeAction::Start() {
    co_await _bridges.SpawnBridge(_totemId);
    SetFinished();
}

}  // namespace game
