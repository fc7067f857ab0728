#pragma once

#include "engine/math/curve.h"
#include "engine/records/describe.h"

namespace game {

// The width of each band along the screen's edges is a share of the screen.
struct CameraMovementsSystemSettings {
    float borderProximity = 0;         // a drag within this band scrolls
    float maxMovementSpeed = 0;        // world units a second
    engine::Curve movementSpeedCurve;  // from 0 at the band's inner edge to 1 at the screen's edge

    // When an item in these bands is tapped, the camera moves it inwards. The values are for the widest zoom; the bands
    // get wider when the camera is closer.
    float clickWidthProximity = 0;
    float clickHeightProximity = 0;

    RECORD(CameraMovementsSystemSettings, borderProximity, maxMovementSpeed, movementSpeedCurve, clickWidthProximity,
           clickHeightProximity)
};

}  // namespace game
