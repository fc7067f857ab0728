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

// Double: each object flies a blend of the two curves.
enum class CurveMode { Single, Double };
ENUM_NAMES(CurveMode, Single, Double)

struct SplineSegment {
    SplineDurationMode DurationMode = SplineDurationMode::Time;
    float Duration = 0;
    float Speed = 0;  // canvas units a second
    // Both over the segment's time, from 0 to 1.
    engine::Curve SpeedCurve{{{0, 1}, {1, 1}}};
    engine::Curve ScaleCurve{{{0, 1}, {1, 1}}};
    RECORD(SplineSegment, DurationMode, Duration, Speed, SpeedCurve, ScaleCurve)
};

// Shape and timing of a kind of flight: a file in content/settings/UISplineSettings.
struct UISplineSettings {
    std::string Name;                     // for the log
    std::vector<SplineSegment> Segments;  // one for each of the curve's
    game::CurveMode CurveMode = game::CurveMode::Single;
    BezierCurve MainCurve;
    BezierCurve SecondaryCurve;
    std::vector<std::shared_ptr<IModifier>> Modifiers;
    int PathResolution = 20;
    bool PrecomputePath = false;      // all objects take the first one's path
    bool ShareCurveSegments = false;  // all objects take the first one's timing
    RECORD(UISplineSettings, Name, Segments, CurveMode, MainCurve, SecondaryCurve, Modifiers, PathResolution,
           PrecomputePath, ShareCurveSegments)
};

}  // namespace game
