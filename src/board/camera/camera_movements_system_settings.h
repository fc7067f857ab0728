#pragma once

#include "engine/math/curve.h"
#include "engine/records/describe.h"

namespace game {

// The depths of the bands along the screen's edges are fractions of the screen.
struct CameraMovementsSystemSettings {
    float borderProximity = 0;         // a drag within this band scrolls
    float maxMovementSpeed = 0;        // world units a second
    engine::Curve movementSpeedCurve;  // from the band's inner edge, 0, to the screen's, 1

    // A tapped item glides out of these. They hold at the widest zoom and grow as the view closes in.
    float clickWidthProximity = 0;
    float clickHeightProximity = 0;

    RECORD(CameraMovementsSystemSettings, borderProximity, maxMovementSpeed, movementSpeedCurve, clickWidthProximity,
           clickHeightProximity)
};

}  // namespace game
