/*
 * Turns a chain of cubic segments into a list of points that a flight can follow. Compute may
 * first blend two curves, then samples each segment, converts the points to the caller's space and
 * records where the segments end.
 */
#include "ui/splines/bezier_curve.h"

#include "engine/math/interpolate.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::BezierPoint)
DEFINE_RECORD(game::BezierCurve)

namespace game {

using namespace engine;

BezierPoint BezierPoint::Lerp(const BezierPoint& a, const BezierPoint& b, float t) {
    return {engine::Lerp(a.Position, b.Position, t), Slerp(a.LeftTangent, b.LeftTangent, t),
            Slerp(a.RightTangent, b.RightTangent, t)};
}

SplinePath BezierCurve::Compute(int resolution, SpaceConverter spaceConverter) const {
    std::vector<Vector2> path;
    std::vector<int> segmentIndices{0};
    // With fewer than two points the loop doesn't run, so the division by PointCount() - 1 never
    // meets a zero. The path is then empty and the indices hold just 0.
    for (int i = 0; i + 1 < PointCount(); ++i) {
        const BezierPoint &a = Points[i], &b = Points[i + 1];
        std::vector<Vector2> points = MakeBezierPoints(a.Position, b.Position, a.Position + a.RightTangent,
                                                       b.Position + b.LeftTangent, resolution / (PointCount() - 1));
        // The first point of a later segment is the last one of the segment before.
        for (size_t k = i == 0 ? 0 : 1; k < points.size(); ++k) path.push_back(spaceConverter(points[k]));
        // For example, 4 points and a resolution of 100 give 100 / 3 = 33 points a segment.
        // Without the shared ones the path has 33 + 32 + 32 = 97 points, and the indices are 0,
        // 32, 64 and 96.
        segmentIndices.push_back(static_cast<int>(path.size()) - 1);
    }
    return {std::move(path), std::move(segmentIndices)};
}

SplinePath BezierCurve::Compute(const BezierCurve* secondaryCurve, float value, int resolution,
                                SpaceConverter spaceConverter) const {
    return (secondaryCurve ? GetMiddleCurve(*secondaryCurve, value) : *this).Compute(resolution, spaceConverter);
}

BezierCurve BezierCurve::GetMiddleCurve(const BezierCurve& secondaryCurve, float value) const {
    // Extra points of the secondary curve are ignored, since the result has as many points as this
    // one.
    if (secondaryCurve.PointCount() < PointCount())
        throw std::invalid_argument("the secondary curve has fewer points than the main one");
    BezierCurve middle = *this;
    for (size_t i = 0; i < Points.size(); ++i)
        middle.Points[i] = BezierPoint::Lerp(Points[i], secondaryCurve.Points[i], value);
    return middle;
}

BezierCurve BezierCurve::WithEnds(Vector2 start, Vector2 end) const {
    if (PointCount() < 2) throw std::invalid_argument("a curve needs two points at least");
    BezierCurve moved = *this;
    moved.Points.front().Position = start;
    moved.Points.back().Position = end;
    return moved;
}

std::vector<Vector2> BezierCurve::MakeBezierPoints(Vector2 startPosition, Vector2 endPosition, Vector2 startTangent,
                                                   Vector2 endTangent, int division) {
    if (division < 1) throw std::out_of_range("division: Must be greater than zero");
    // Filling with the end makes the last point exact. It also covers a division of 1, where the
    // divisor of t would be 0 but the loop doesn't run.
    std::vector<Vector2> points(division, endPosition);
    for (int k = 0; k + 1 < division; ++k) {
        float t = static_cast<float>(k) / static_cast<float>(division - 1);
        points[k] = Evaluate(startPosition, startTangent, endTangent, endPosition, t);
    }
    return points;
}

Vector2 BezierCurve::Evaluate(Vector2 startPoint, Vector2 startTangent, Vector2 endTangent, Vector2 endPoint, float t) {
    float s = 1 - t;
    // The four weights add up to 1; at t = 0.5 they are 0.125, 0.375, 0.375 and 0.125.
    return startPoint * (s * s * s) + startTangent * (3 * s * s * t) + endTangent * (3 * s * t * t) +
           endPoint * (t * t * t);
}

}  // namespace game
