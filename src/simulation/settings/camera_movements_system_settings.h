#pragma once

#include "engine/math/curve.h"
#include "engine/records/describe.h"

namespace game {

// How the camera scrolls when something is dragged to the edge. Proximities are fractions of the screen.
struct CameraMovementsSystemSettings {
    float BorderProximity = 0;
    float MaxMovementSpeed = 0;
    engine::Curve MovementSpeedCurve;
    float ClickWidthProximity = 0;
    float ClickHeightProximity = 0;
    RECORD(CameraMovementsSystemSettings, BorderProximity, MaxMovementSpeed, MovementSpeedCurve, ClickWidthProximity,
           ClickHeightProximity)
};

}  // namespace game
