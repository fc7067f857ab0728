#pragma once

#include <array>
#include <optional>
#include <span>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

enum class PlaneAxis { XZ = 0, XY = 1 };
ENUM_NAMES(PlaneAxis, XZ, XY)

engine::Vector3 ToVector3(engine::Vector2 point, PlaneAxis axis);

// One edge of a border. The inside is on the right if you look from its origin to its end.
struct BorderLine {
    engine::Vector3 Origin;
    engine::Vector3 End;

    engine::Vector3 Direction() const { return End - Origin; }
    // For a point outside, the vector from it to the nearest point of the line. Empty for a point on the line or
    // inside.
    std::optional<engine::Vector3> Overflow(engine::Vector3 point) const;
};

using BorderLines = std::array<BorderLine, 4>;

// The first four points must go round clockwise. Throws when there are fewer.
BorderLines MakeBorderLines(std::span<const engine::Vector2> corners, PlaneAxis axis = PlaneAxis::XY);
// The sum of the overflows of all edges; zero for a point inside.
engine::Vector3 Overflow(const BorderLines& border, engine::Vector3 point);

}  // namespace game
