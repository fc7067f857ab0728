#pragma once

#include <cmath>
#include <numbers>

#include "engine/math/vector.h"

namespace engine {

// The angle from one direction to another in degrees, from -180 to 180. Counterclockwise is positive. 0 if one of them
// has no direction.
inline float SignedAngle(Vector2 from, Vector2 to) {
    if (from == Vector2{} || to == Vector2{}) return 0;
    return std::atan2(Vector2::Cross(from, to), Vector2::Dot(from, to)) * 180 / std::numbers::pi_v<float>;
}

}  // namespace engine
