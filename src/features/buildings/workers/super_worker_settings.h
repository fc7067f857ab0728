#pragma once

#include "engine/math/curve.h"
#include "engine/records/describe.h"

namespace game {

struct SuperWorkerSettings {
    engine::Curve DurationCurve;
    float MaxSpeedupDuration = 0;  // in seconds
    float MaxTaskDuration = 0;
    RECORD(SuperWorkerSettings, DurationCurve, MaxSpeedupDuration, MaxTaskDuration)

    // How long a super worker really needs for work that takes this many seconds.
    float Evaluate(float value) const { return MaxTaskDuration * DurationCurve.At(value / MaxSpeedupDuration); }
};

}  // namespace game
