/*
 * Compares the screen's orientation with the last known one in each frame and raises the event
 * when they differ.
 */
#include "ui/canvas/device_orientation_handler.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::DeviceOrientationHandler)

namespace game {

void DeviceOrientationHandler::Handle() {
    // Stored before the event, so one turn is reported once.
    _deviceOrientation = engine::Device::Current().Orientation;
    OnDeviceOrientationEvent();
}

void DeviceOrientationHandler::OnUpdate() {
    if (engine::Device::Current().Orientation != _deviceOrientation) Handle();
}

}  // namespace game
