#pragma once

namespace game {

// Bound for the whole run by ./play --debug and by scenarios. Without it the game has no debug menu.
struct DebugMode {
    bool ChecksPositions = false;  // see PositionDebugSystem
};

}  // namespace game
