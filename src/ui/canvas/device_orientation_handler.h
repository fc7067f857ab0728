#pragma once

#include "engine/device/device.h"
#include "engine/scene/component.h"

namespace game {

class IDeviceOrientationHandler {
public:
    engine::Event<> OnDeviceOrientationEvent;

protected:
    ~IDeviceOrientationHandler() = default;
};

// Tells when the screen has turned. Only the platform decides whether it may turn.
class DeviceOrientationHandler : public engine::Component, public IDeviceOrientationHandler, public engine::IUpdated {
public:
    void Handle();
    void OnUpdate() override;

    RECORD_FROM(engine::Component, DeviceOrientationHandler)

private:
    void OnEnabled() override { _deviceOrientation = engine::Device::Current().Orientation; }

    engine::ScreenOrientation _deviceOrientation{};
};

}  // namespace game
