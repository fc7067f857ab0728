#pragma once

namespace game {

// ./play --debug and scenarios bind this for the whole run. Without it, the game has no debug menu.
struct DebugMode {
    bool ChecksPositions = false;  // see PositionDebugSystem
};

}  // namespace game
