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
    engine::Ref<engine::Camera> UICamera;  // if the template names none, the camera that draws the interface
    engine::Ref<CameraInputProcessor> InputProcessor;
    engine::Ref<CameraMovementProcessor> MovementProcessor;
    engine::Ref<CameraBorderProcessor> BorderProcessor;
    engine::Ref<CameraFocusController> FocusController;
    engine::Ref<CameraFollowController> FollowController;
    engine::Ref<game::GroundFollower> GroundFollower;
    engine::Ref<game::CameraRaycaster> CameraRaycaster;
    // The settings for the loaded map.
    const CameraSettings* Settings = nullptr;

    // Prepares the rig for a map, with its default position and zoom.
    void Init(const CameraSettings& settings, const ZoomParameters& zoom);

private:
    void OnCreated() override;

    RECORD_FROM(engine::Component, CameraRoot, Camera, UICamera, InputProcessor, MovementProcessor, BorderProcessor,
                FocusController, FollowController, GroundFollower, CameraRaycaster)
};

}  // namespace game
