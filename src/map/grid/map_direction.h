#pragma once

#include <array>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

inline constexpr engine::Vector2Int kCellUp{0, 1};
inline constexpr engine::Vector2Int kCellDown{0, -1};
inline constexpr engine::Vector2Int kCellLeft{-1, 0};
inline constexpr engine::Vector2Int kCellRight{1, 0};

// When two cells are equally near, this order decides which one a search returns.
inline constexpr std::array kNeighborOffsets{kCellLeft, kCellDown, kCellRight, kCellUp};

// Flags.
enum class MapDirection { Up = 1, Right = 2, Down = 4, Left = 8 };
ENUM_NAMES(MapDirection, Up, Right, Down, Left)

constexpr MapDirection operator|(MapDirection a, MapDirection b) {
    return static_cast<MapDirection>(static_cast<int>(a) | static_cast<int>(b));
}

// Opposite directions cancel each other out, and are logged.
engine::Vector2Int ToVector(MapDirection direction);

}  // namespace game
