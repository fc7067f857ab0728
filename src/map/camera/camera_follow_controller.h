#pragma once

#include <optional>

#include "map/camera/camera_flight.h"

namespace game {

struct FollowOptions {
    std::optional<float> TargetZoom = {};  // none: the zoom stays
    bool IgnoreActiveState = false;
};

// Chases a moving target until that arrives at its final position.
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
