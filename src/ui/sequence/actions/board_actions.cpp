#include "ui/sequence/actions/board_actions.h"

#include "engine/loop/frame_loop.h"
#include "features/buildings/decorating/views/island_decoration_bridge.h"
#include "map/areas/area.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/map_controller.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"

namespace game {

using namespace engine;

MoveCameraAction::MoveCameraAction(CameraRoot& camera) : _camera(camera) {}

Task<> MoveCameraAction::Start() {
    if (Object* target = Target()) co_return _camera->FocusController->Focus(target);
    SetFinished();
}

void MoveCameraAction::Update() {
    if (_camera->FocusController->ReachedFocusTarget()) SetFinished();
}

Object* MoveCameraToAreaAction::Target() const { return _area->AreaView ? &_area->AreaView->Owner() : nullptr; }

Object* MoveCameraToEntityAction::Target() const { return _entity->View ? _entity->View->VisualRoot.Get() : nullptr; }

Task<> ShowWorldMarkerAction::Start() {
    if (!_entity->View) co_return SetFinished();
    _helper.ShowWorldMarker(*_entity->View->VisualRoot, _offset, _angle)->SetSelfDestruct(_timeLeft);
}

void ShowWorldMarkerAction::Update() {
    _timeLeft -= FrameLoop::Current().Clock().Delta;
    if (_timeLeft < 0) SetFinished();
}

SpawnIslandBridgeAction::SpawnIslandBridgeAction(std::string_view totemId, GameState& state, MapController& map)
    : _state(state), _areaIndex(map.IsTotemRevealsArea(totemId)) {}

Task<> SpawnIslandBridgeAction::Start() {
    if (!_areaIndex) co_return SetFinished();
    for (const auto& view : _state.LevelObjectViews) {
        auto* bridge = dynamic_cast<IslandDecorationBridge*>(view.Get());
        if (!bridge || bridge->AreaIndex != *_areaIndex) continue;
        _bridge = *bridge;
        co_return bridge->Show();
    }
    SetFinished();
}

void SpawnIslandBridgeAction::Update() {
    if (!_bridge || _bridge->Showed) SetFinished();
}

}  // namespace game
