#pragma once

#include <ostream>

#include "engine/math/vector.h"

namespace engine {

// For the messages of failing tests.
inline void PrintTo(Vector2Int cell, std::ostream* out) { *out << cell.X << ":" << cell.Y; }

}  // namespace engine
