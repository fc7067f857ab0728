/*
 * Turns a set of direction flags into one step per axis by weighing each pair of opposite flags
 * separately, so Up with Right gives {1, 1}.
 */
#include "map/grid/map_direction.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

namespace {

int AlongAxis(MapDirection direction, MapDirection first, MapDirection second) {
    auto has = [direction](MapDirection side) { return (static_cast<int>(direction) & static_cast<int>(side)) != 0; };
    if (has(first) && has(second))
        LogError(Format("Calculating direction vector with both {0} and {1} ", first, second));
    return has(first) - has(second);
}

}  // namespace

Vector2Int ToVector(MapDirection direction) {
    int y = AlongAxis(direction, MapDirection::Up, MapDirection::Down);
    // Left alone makes AlongAxis return 1, and the minus turns that into -1, as in kCellLeft.
    int x = -AlongAxis(direction, MapDirection::Left, MapDirection::Right);
    return {x, y};
}

}  // namespace game
