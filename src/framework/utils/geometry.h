#pragma once

#include <array>

#include "engine/math/vector.h"

namespace game {

// Turned against the clock.
engine::Vector2 RotateVector(engine::Vector2 vector, float degrees);

// A fraction of the way from one point toward another, the whole way being at most maxDistance long. A negative
// distance leads away.
engine::Vector3 LerpDirection(engine::Vector3 from, engine::Vector3 to, float maxDistance, float t);

struct SegmentsIntersection {
    bool AreLinesIntersecting = false;
    bool AreSegmentsIntersecting = false;
    engine::Vector2 Intersection;  // of the lines
    // Only when asked for: the point of each segment that is nearest to the intersection.
    engine::Vector2 ClosePoint1;
    engine::Vector2 ClosePoint2;
};

// Of p1-p2 with p3-p4. Segments on one line count as intersecting lines, with an intersection that is no number.
SegmentsIntersection FindSegmentsIntersection(engine::Vector2 p1, engine::Vector2 p2, engine::Vector2 p3,
                                              engine::Vector2 p4, bool findClosePoints = false);

struct RectangleIntersections {
    bool IsCrossed = false;  // both points were found
    engine::Vector2 Point1;
    engine::Vector2 Point2;
};

// Where the line through a point crosses the first two edges, taken in the order of the corners.
RectangleIntersections GetRectangleIntersections(const std::array<engine::Vector2, 4>& borderPoints,
                                                 engine::Vector2 point, engine::Vector2 direction);

}  // namespace game
