/*
 * Holds the parts of the camera rig together and hands each map's settings to those that need
 * them. Init can run again for another map.
 */
#include "map/camera/camera_root.h"

#include "engine/graphics/camera.h"
#include "engine/scene/define_component.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_follow_controller.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_settings.h"
#include "map/camera/ground_follower.h"

DEFINE_COMPONENT(game::CameraRoot)

namespace game {

void CameraRoot::OnCreated() {
    if (!UICamera) UICamera = engine::Camera::Of(engine::Layer::UI);
}

void CameraRoot::Init(const CameraSettings& settings, const ZoomParameters& zoom) {
    // Only the address is kept, so the settings must live as long as the rig uses them.
    Settings = &settings;
    MovementProcessor->Init(settings);
    MovementProcessor->SetZoomParameters(zoom);
    // This isn't clamped, so DefaultZoom has to lie within the limits itself.
    MovementProcessor->SetZoom(zoom.DefaultZoom);
    BorderProcessor->Init(settings);
    InputProcessor->Init(settings);
}

}  // namespace game
