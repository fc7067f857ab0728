/*
 * Computes rotations, limited steps and intersections without shared state;
 * GetRectangleIntersections tests one edge after another with FindSegmentsIntersection.
 */
#include "framework/utils/geometry.h"

#include <cmath>
#include <numbers>

#include "engine/math/interpolate.h"

namespace game {

using namespace engine;

Vector2 RotateVector(Vector2 vector, float degrees) {
    float angle = degrees * (std::numbers::pi_v<float> / 180);
    float cosine = std::cos(angle), sine = std::sin(angle);
    return {vector.X * cosine - vector.Y * sine, vector.X * sine + vector.Y * cosine};
}

Vector3 LerpDirection(Vector3 from, Vector3 to, float maxDistance, float t) {
    Vector3 way = to - from;
    float length = way.Length();
    // Without the test for zero, a negative maxDistance would divide by zero when the points are
    // equal. With a distance of 10, a maxDistance of 4 and t = 0.5, the result lies 2 from the
    // start.
    if (length > 0 && length > maxDistance) way *= maxDistance / length;
    return from + way * Clamp01(t);
}

SegmentsIntersection FindSegmentsIntersection(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4, bool findClosePoints) {
    Vector2 first = p2 - p1, second = p4 - p3;
    float denominator = Vector2::Cross(second, first);
    // Solves p1 + first * t1 = p3 + second * t2, so t1 and t2 are fractions of the segments.
    float t1 = Vector2::Cross(p1 - p3, second) / denominator;
    // Parallel lines divide by zero and give infinity. On the same line it is 0 / 0, a NaN, which
    // passes here and fails the comparisons below.
    if (std::isinf(t1)) return {};
    float t2 = Vector2::Cross(p3 - p1, first) / -denominator;

    SegmentsIntersection found;
    found.AreLinesIntersecting = true;
    found.AreSegmentsIntersecting = t1 >= 0 && t1 <= 1 && t2 >= 0 && t2 <= 1;
    found.Intersection = p1 + first * t1;
    if (findClosePoints) {
        found.ClosePoint1 = p1 + first * Clamp01(t1);
        found.ClosePoint2 = p3 + second * Clamp01(t2);
    }
    return found;
}

RectangleIntersections GetRectangleIntersections(const std::array<Vector2, 4>& borderPoints, Vector2 point,
                                                 Vector2 direction) {
    constexpr float kReach = 1000;
    RectangleIntersections found;
    bool hasFirst = false;
    for (size_t i = 0; i < borderPoints.size() && !found.IsCrossed; ++i) {
        // The line is a segment that reaches 1000 lengths of direction both ways. The modulo joins
        // the last corner to the first.
        SegmentsIntersection edge =
            FindSegmentsIntersection(point - direction * kReach, point + direction * kReach, borderPoints[i],
                                     borderPoints[(i + 1) % borderPoints.size()]);
        if (!edge.AreSegmentsIntersecting) continue;
        (hasFirst ? found.Point2 : found.Point1) = edge.Intersection;
        // Still false at the first crossing, so only the second one ends the loop.
        found.IsCrossed = hasFirst;
        hasFirst = true;
    }
    return found;
}

}  // namespace game
