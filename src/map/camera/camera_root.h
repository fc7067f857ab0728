#pragma once

#include "engine/scene/component.h"

namespace engine {
class Camera;
}

namespace game {

class CameraBorderProcessor;
class CameraFocusController;
class CameraFollowController;
class CameraInputProcessor;
class CameraMovementProcessor;
class CameraRaycaster;
class GroundFollower;
struct CameraSettings;
struct ZoomParameters;

// The camera rig: moving its object moves the view over the board.
class CameraRoot : public engine::Component {
public:
    engine::Ref<engine::Camera> Camera;
    engine::Ref<engine::Camera> UICamera;  // unless one is authored: the camera that draws the interface
    engine::Ref<CameraInputProcessor> InputProcessor;
    engine::Ref<CameraMovementProcessor> MovementProcessor;
    engine::Ref<CameraBorderProcessor> BorderProcessor;
    engine::Ref<CameraFocusController> FocusController;
    engine::Ref<CameraFollowController> FollowController;
    engine::Ref<game::GroundFollower> GroundFollower;
    engine::Ref<game::CameraRaycaster> CameraRaycaster;
    // Those of the loaded map level.
    const CameraSettings* Settings = nullptr;

    // Sets the whole rig up for a map level, at its default position and zoom.
    void Init(const CameraSettings& settings, const ZoomParameters& zoom);

private:
    void OnCreated() override;

    RECORD_FROM(engine::Component, CameraRoot, Camera, UICamera, InputProcessor, MovementProcessor, BorderProcessor,
                FocusController, FollowController, GroundFollower, CameraRaycaster)
};

}  // namespace game
