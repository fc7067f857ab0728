#pragma once

#include <variant>

#include "engine/math/vector.h"

// How the view of an entity changes.
namespace game {

// The visual reads its entity again.
struct ViewVisualUpdateMethod {};

// Moves the camera to the place of the entity: only if that can't be seen, and when the player doesn't touch the
// screen.
struct MoveCameraUpdateMethod {
    bool IsAskedFor = false;  // then it moves at once, and in any case
};

// Jumps once.
struct MoveToPositionUpdateMethod {
    engine::Vector3 TargetPosition;
    float Delay = 0;
};

// Appears again, because its area was just unlocked.
struct AreaSpawnUpdateMethod {
    bool IsAvailable = false;
    float Delay = 0;
};

// A chest leaves the board, and its opening is shown.
struct OpenUpdateMethod {
    float LidTime = 0;  // the time until its content comes out
};

using ViewUpdateMethod = std::variant<ViewVisualUpdateMethod, MoveCameraUpdateMethod, MoveToPositionUpdateMethod,
                                      AreaSpawnUpdateMethod, OpenUpdateMethod>;

}  // namespace game
