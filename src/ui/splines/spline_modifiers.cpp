/*
 * Reshapes curves before their paths are computed, and changes the timings of segments.
 * SpacePreserverModifier turns and scales inner points in two situations: AdjustCurve fits them to
 * the ends of a flight, and OnPointMoved follows an edit of the settings. Input that a modifier
 * can't handle, such as too few points or a missing segment, leaves the data as it was.
 */
#include "ui/splines/spline_modifiers.h"

#include "engine/log/log.h"
#include "engine/math/angle.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "ui/splines/spline_utils.h"

DEFINE_RECORD(game::IModifier)
DEFINE_RECORD(game::ArchedPathPreComputeModifier)
DEFINE_RECORD(game::RandomDurationSegmentsModifier)
DEFINE_RECORD(game::SpacePreserverModifier)
DEFINE_RECORD(game::SplineSegment)
DEFINE_RECORD(game::UISplineSettings)

namespace game {

using namespace engine;
using spline_utils::Rotate;

namespace {

bool RequireInnerPoints(const BezierCurve& curve) {
    if (curve.PointCount() < 3) LogError(Format("Expected to have at least 3 points. Found {0}", curve.PointCount()));
    return curve.PointCount() >= 3;
}

// A zero `from` has no length to divide by, so the size is then kept.
float LengthRatio(Vector2 to, Vector2 from) { return from == Vector2{} ? 1 : to.Length() / from.Length(); }

}  // namespace

void ArchedPathPreComputeModifier::PreComputePath(BezierCurve& curve, std::optional<float> pathValue,
                                                  const UISplineSettings&) const {
    if (!pathValue) return;
    if (curve.PointCount() != 3) return LogError(Format("Expected point count {0}. Found: {1}", 3, curve.PointCount()));
    Vector2& middle = curve.Points[1].Position;
    // The factor is 1 for a path value of 0.5 and falls to 0 at 0 and 1. With a value of 0.25 and
    // an ArcRadius of 2 it is 0.5 * 2 = 1, so the middle point ends up twice as far from the first
    // one.
    middle += (middle - curve.Points[0].Position) * ((1 - 2 * std::abs(0.5f - *pathValue)) * ArcRadius);
}

void RandomDurationSegmentsModifier::AfterSegmentsCalculation(SegmentTimings& timings) const {
    int count = static_cast<int>(timings.Durations.size());
    if (Segment < 0 || Segment >= count)
        return LogError(Format("Segment {0} not found. Max index: {1}", Segment, count - 1));
    float ratio = GetRatio(timings.Durations[Segment]);
    timings.Durations[Segment] *= ratio;
    // Divided by the same ratio, so that duration times speed stays the same for the segment.
    timings.Speeds[Segment] /= ratio;
}

float RandomDurationSegmentsModifier::GetRatio(float baseDuration) const {
    // The clamp keeps the shortest duration from going below 0. With a base of 2, a decrease of
    // 0.5 and an increase of 1, a chance of 0.5 gives 0.5 * 1.5 + 1.5 = 2.25, a ratio of 1.125.
    float duration = spline_utils::Chance() * (DecreaseDuration + IncreaseDuration) +
                     std::clamp(baseDuration - DecreaseDuration, 0.f, baseDuration);
    // A ratio of 1 changes nothing, and the caller never divides a speed by 0.
    return baseDuration > 0 && duration > 0 ? duration / baseDuration : 1;
}

void SpacePreserverModifier::PreComputePath(BezierCurve& curve, std::optional<float>,
                                            const UISplineSettings& settings) const {
    AdjustCurve(curve, settings.MainCurve);
}

// Finds the turn and scale that take the authored way from start to end onto the curve's own, and
// applies them to the inner points. These must still be in authored coordinates: a second call
// would transform them again.
void SpacePreserverModifier::AdjustCurve(BezierCurve& curve, const BezierCurve& authored) const {
    if (!RequireInnerPoints(authored) || curve.PointCount() < 3) return;
    Vector2 authoredStart = authored.Points.front().Position, start = curve.Points.front().Position;
    Vector2 authoredWay = authored.Points.back().Position - authoredStart, way = curve.Points.back().Position - start;
    float scale = LengthRatio(way, authoredWay), tangentScale = ScaleTangents ? scale : 1;
    float angle = SignedAngle(authoredWay, way);
    for (int i = 1; i + 1 < curve.PointCount(); ++i) {
        BezierPoint& point = curve.Points[i];
        // If the authored way is (0, 0) to (1, 0) and the flight goes from (0, 0) to (0, 2), the
        // scale is 2 and the turn a quarter, so (0.5, 0.2) becomes (-0.4, 1).
        point = {start + Rotate(point.Position - authoredStart, angle) * scale,
                 Rotate(point.LeftTangent, angle) * tangentScale, Rotate(point.RightTangent, angle) * tangentScale};
    }
}

void SpacePreserverModifier::OnPointMoved(UISplineSettings& settings, int curveIndex, int pointIndex,
                                          Vector2 oldPosition, Vector2 newPosition) const {
    std::vector<BezierPoint>& points = (curveIndex == 0 ? settings.MainCurve : settings.SecondaryCurve).Points;
    // Only a move of the first point has an effect; the last one is the pivot and stays.
    if (!RequireInnerPoints(settings.MainCurve) || pointIndex != 0) return;
    Vector2 pivot = points.back().Position;
    float angle = SignedAngle(oldPosition - pivot, newPosition - pivot);
    float scale = LengthRatio(newPosition - pivot, oldPosition - pivot);
    // Must be measured before the loop moves points[1].
    float distance = Vector2::Distance(points.at(1).Position, oldPosition);
    auto moved = [&](Vector2 point) { return pivot + Rotate(point - pivot, angle) * scale; };
    // Undoes the scaling of a tangent's length unless ScaleTangents is set. A scale of 0 can't be
    // divided out.
    auto kept = [&](Vector2 tangent) { return ScaleTangents || scale == 0 ? tangent : tangent / scale; };

    for (size_t i = 1; i + 1 < points.size(); ++i) {
        const BezierPoint before = points[i];
        // The previous point has already been moved by an earlier pass, so the spacing follows the
        // new shape.
        Vector2 position = moved(before.Position), previous = points[i - 1].Position;
        if (PreserveDistances) position = previous + (position - previous).Unit() * distance;
        // Tangents are relative, so their tips are moved as points and then made relative to the
        // new position.
        points[i] = {position, kept(moved(before.Position + before.LeftTangent) - position),
                     kept(moved(before.Position + before.RightTangent) - position)};
    }
    for (Vector2* tangent : {&points[0].LeftTangent, &points[0].RightTangent})
        *tangent = kept(Rotate(*tangent, angle) * scale);
}

}  // namespace game
