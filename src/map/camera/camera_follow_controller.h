#pragma once

#include <optional>

#include "map/camera/camera_flight.h"

namespace game {

struct FollowOptions {
    std::optional<float> TargetZoom = {};  // if empty, the zoom doesn't change
    bool IgnoreActiveState = false;
};

// Follows a moving target until it has reached its final position.
class CameraFollowController : public CameraFlight {
public:
    void Follow(engine::Object* target, engine::Vector3 finalPosition, FollowOptions options = {});
    void StopFollow() { End(); }

private:
    void Step();

    engine::Vector3 _finalPosition;

    RECORD_FROM(CameraFlight, CameraFollowController)
};

}  // namespace game
