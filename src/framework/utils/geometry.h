#pragma once

#include <array>

#include "engine/math/vector.h"

namespace game {

// Rotates counterclockwise.
engine::Vector2 RotateVector(engine::Vector2 vector, float degrees);

// A point between the two, t being the fraction of the way. If they are further apart than maxDistance, the way ends
// there. A negative distance leads away from the target.
engine::Vector3 LerpDirection(engine::Vector3 from, engine::Vector3 to, float maxDistance, float t);

struct SegmentsIntersection {
    bool AreLinesIntersecting = false;
    bool AreSegmentsIntersecting = false;
    engine::Vector2 Intersection;  // of the lines
    // For each segment, the point nearest to the intersection. Set only if findClosePoints is true.
    engine::Vector2 ClosePoint1;
    engine::Vector2 ClosePoint2;
};

// The intersection of p1-p2 with p3-p4. For segments on the same line, AreLinesIntersecting is true but the
// intersection is NaN.
SegmentsIntersection FindSegmentsIntersection(engine::Vector2 p1, engine::Vector2 p2, engine::Vector2 p3,
                                              engine::Vector2 p4, bool findClosePoints = false);

struct RectangleIntersections {
    bool IsCrossed = false;  // both points were found
    engine::Vector2 Point1;
    engine::Vector2 Point2;
};

// The points where the line crosses two edges of the rectangle: the first two in the order of the corners.
RectangleIntersections GetRectangleIntersections(const std::array<engine::Vector2, 4>& borderPoints,
                                                 engine::Vector2 point, engine::Vector2 direction);

}  // namespace game
