#pragma once

#include "engine/math/vector.h"

namespace engine {
class Object;
}

namespace game {

// Where on the screen a flight begins or ends: (0, 0) is the lower left corner, (1, 1) the upper right one. The default
// is the middle.
struct FlightPoint {
    FlightPoint() = default;
    explicit FlightPoint(engine::Vector2 viewport) : Viewport(viewport) {}
    // The place where an object of the board or the UI is seen now.
    FlightPoint(engine::Object& object);
    static FlightPoint OnBoard(engine::Vector3 worldPosition);

    engine::Vector2 Viewport{0.5f, 0.5f};
};

}  // namespace game
