#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/math/curve.h"
#include "ui/splines/bezier_curve.h"
#include "ui/splines/spline_modifiers.h"

namespace game {

enum class SplineDurationMode { Time, Speed };
ENUM_NAMES(SplineDurationMode, Time, Speed)

// Double: each object has a curve of its own between the two.
enum class CurveMode { Single, Double };
ENUM_NAMES(CurveMode, Single, Double)

struct SplineSegment {
    SplineDurationMode DurationMode = SplineDurationMode::Time;
    float Duration = 0;
    float Speed = 0;  // in canvas units a second
    // Both are functions of the segment's time, from 0 to 1.
    engine::Curve SpeedCurve{{{0, 1}, {1, 1}}};
    engine::Curve ScaleCurve{{{0, 1}, {1, 1}}};
    RECORD(SplineSegment, DurationMode, Duration, Speed, SpeedCurve, ScaleCurve)
};

// The shape and timing of one kind of flight: a file in content/settings/UISplineSettings.
struct UISplineSettings {
    std::string Name;                     // for the log
    std::vector<SplineSegment> Segments;  // one for each segment of the curve
    game::CurveMode CurveMode = game::CurveMode::Single;
    BezierCurve MainCurve;
    BezierCurve SecondaryCurve;
    std::vector<std::shared_ptr<IModifier>> Modifiers;
    int PathResolution = 20;
    bool PrecomputePath = false;      // all objects use the path of the first one
    bool ShareCurveSegments = false;  // all objects use the timing of the first one
    RECORD(UISplineSettings, Name, Segments, CurveMode, MainCurve, SecondaryCurve, Modifiers, PathResolution,
           PrecomputePath, ShareCurveSegments)
};

}  // namespace game
