#pragma once

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine {

// Whether two floats are equal within their precision.
inline bool NearlyEqual(float a, float b) {
    float tolerance = 1e-6f * std::max(std::abs(a), std::abs(b));
    return std::abs(b - a) < std::max(tolerance, 8 * std::numeric_limits<float>::denorm_min());
}

// 0.5, 1.5 and 2.5 become 0, 2 and 2.
inline int RoundToEven(double value) { return static_cast<int>(std::nearbyint(value)); }
// 0.5, 1.5 and 2.5 become 1, 2 and 3; -0.5 becomes -1.
inline int RoundHalfAway(double value) { return static_cast<int>(std::round(value)); }

}  // namespace engine
