#pragma once

#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/records/describe.h"
#include "ui/splines/spline_path.h"

namespace game {

struct BezierPoint {
    engine::Vector2 Position;
    // Both tangents are relative to Position. They belong to the segments that end and begin here.
    engine::Vector2 LeftTangent;
    engine::Vector2 RightTangent;
    RECORD(BezierPoint, Position, LeftTangent, RightTangent)

    // The tangents rotate from one point's to the other's.
    static BezierPoint Lerp(const BezierPoint& a, const BezierPoint& b, float t);
};

// A chain of cubic segments across the screen: (0, 0) is the lower left corner, (1, 1) the upper right one.
struct BezierCurve {
    using SpaceConverter = engine::FunctionRef<engine::Vector2(engine::Vector2)>;

    std::vector<BezierPoint> Points{{{0, 0}, {}, {}}, {{1, 1}, {}, {}}};
    RECORD(BezierCurve, Points)

    int PointCount() const { return static_cast<int>(Points.size()); }
    // The resolution is divided equally among the segments. Throws when a segment would get no point.
    SplinePath Compute(int resolution, SpaceConverter spaceConverter) const;
    SplinePath Compute(const BezierCurve* secondaryCurve, float value, int resolution,
                       SpaceConverter spaceConverter) const;
    // Gives this curve for 0, and the other for 1. Throws when the other has fewer points.
    BezierCurve GetMiddleCurve(const BezierCurve& secondaryCurve, float value) const;
    BezierCurve WithEnds(engine::Vector2 start, engine::Vector2 end) const;

    // For these two, the tangents are absolute points.
    static std::vector<engine::Vector2> MakeBezierPoints(engine::Vector2 startPosition, engine::Vector2 endPosition,
                                                         engine::Vector2 startTangent, engine::Vector2 endTangent,
                                                         int division);
    static engine::Vector2 Evaluate(engine::Vector2 startPoint, engine::Vector2 startTangent,
                                    engine::Vector2 endTangent, engine::Vector2 endPoint, float t);
};

}  // namespace game
