/*
 * Builds a closed border from four corners and adds up, edge by edge, the push that brings a stray
 * point back inside.
 */
#include "map/camera/border_line.h"

#include <stdexcept>

namespace game {

using namespace engine;

Vector3 ToVector3(Vector2 point, PlaneAxis axis) {
    if (axis == PlaneAxis::XZ) return {point.X, 0, point.Y};
    if (axis == PlaneAxis::XY) return point;
    throw std::out_of_range("axis");
}

std::optional<Vector3> BorderLine::Overflow(Vector3 point) const {
    Vector3 along = Direction();
    Vector3 way = point - Origin;
    // The cross product is positive only to the left of the edge. For an edge from (0, 0) to (0,
    // 10) and the point (-2, 5) it is 20. The foot of the perpendicular is (0, 5), so the result
    // is (2, 0).
    if (Vector2::Cross(along.XY(), way.XY()) <= 0) return std::nullopt;
    return along * (Vector3::Dot(way, along) / along.SquaredLength()) - way;
}

BorderLines MakeBorderLines(std::span<const Vector2> corners, PlaneAxis axis) {
    BorderLines lines;
    if (corners.size() < lines.size()) throw std::invalid_argument("a border needs four corners");
    for (size_t i = 0; i < lines.size(); ++i) {
        // The modulo joins the last corner to the first.
        lines[i] = {ToVector3(corners[i], axis), ToVector3(corners[(i + 1) % lines.size()], axis)};
    }
    return lines;
}

Vector3 Overflow(const BorderLines& border, Vector3 point) {
    Vector3 overflow;
    for (const BorderLine& line : border) overflow += line.Overflow(point).value_or(Vector3{});
    return overflow;
}

}  // namespace game
