#pragma once

#include <variant>

#include "engine/math/vector.h"

// How an entity's view changes.
namespace game {

// The visual reads its entity again.
struct ViewVisualUpdateMethod {};

// The camera goes to where the entity stands: if that is out of sight, and once the player's finger rests.
struct MoveCameraUpdateMethod {
    bool IsAskedFor = false;  // at once, in any case
};

// One jump.
struct MoveToPositionUpdateMethod {
    engine::Vector3 TargetPosition;
    float Delay = 0;
};

// Appears anew, in an area that was just unlocked.
struct AreaSpawnUpdateMethod {
    bool IsAvailable = false;
    float Delay = 0;
};

// A chest that leaves the board goes open.
struct OpenUpdateMethod {
    float LidTime = 0;  // until what is inside comes out
};

using ViewUpdateMethod = std::variant<ViewVisualUpdateMethod, MoveCameraUpdateMethod, MoveToPositionUpdateMethod,
                                      AreaSpawnUpdateMethod, OpenUpdateMethod>;

}  // namespace game
