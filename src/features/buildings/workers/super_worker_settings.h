#pragma once

#include "engine/math/curve.h"
#include "engine/records/describe.h"

namespace game {

struct SuperWorkerSettings {
    engine::Curve DurationCurve;
    float MaxSpeedupDuration = 0;  // seconds
    float MaxTaskDuration = 0;
    RECORD(SuperWorkerSettings, DurationCurve, MaxSpeedupDuration, MaxTaskDuration)

    // How many seconds of play a super worker needs for so many seconds of work.
    float Evaluate(float value) const { return MaxTaskDuration * DurationCurve.At(value / MaxSpeedupDuration); }
};

}  // namespace game
