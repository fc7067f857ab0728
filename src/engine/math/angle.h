#pragma once

#include <cmath>
#include <numbers>

#include "engine/math/vector.h"

namespace engine {

// Degrees from one direction to another, over -180 up to 180; a turn against the clock is positive. 0 without
// directions.
inline float SignedAngle(Vector2 from, Vector2 to) {
    if (from == Vector2{} || to == Vector2{}) return 0;
    return std::atan2(Vector2::Cross(from, to), Vector2::Dot(from, to)) * 180 / std::numbers::pi_v<float>;
}

}  // namespace engine
