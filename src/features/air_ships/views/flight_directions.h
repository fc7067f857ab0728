#pragma once

#include "engine/math/vector.h"

namespace game {

// Along a row of cells: in from the upper left, off to the lower right.
inline constexpr engine::Vector3 kArrivingDirection{-0.8944272f, 0.4472136f, 0};
inline constexpr engine::Vector3 kDepartingDirection{0.8944272f, -0.4472136f, 0};

}  // namespace game
