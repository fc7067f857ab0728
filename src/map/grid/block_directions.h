#pragma once

#include "engine/records/describe.h"

namespace game {

// The sides on which a source keeps its neighbours hidden. These are flags, but with other bits than MapDirection.
enum class BlockDirections { None = 0, Up = 1, Down = 2, Left = 4, Right = 8, All = -1 };
ENUM_NAMES(BlockDirections, None, Up, Down, Left, Right, All)

constexpr BlockDirections operator|(BlockDirections a, BlockDirections b) {
    return static_cast<BlockDirections>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr bool HasSide(BlockDirections sides, BlockDirections side) {
    return (static_cast<int>(sides) & static_cast<int>(side)) != 0;
}

}  // namespace game
