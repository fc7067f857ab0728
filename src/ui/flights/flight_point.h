#pragma once

#include "engine/math/vector.h"

namespace engine {
class Object;
}

namespace game {

// Where on the screen a flight begins or ends, from (0, 0) at the lower left to (1, 1). Without more: the middle.
struct FlightPoint {
    FlightPoint() = default;
    explicit FlightPoint(engine::Vector2 viewport) : Viewport(viewport) {}
    // Where an object of the board or a piece of UI is seen now.
    FlightPoint(engine::Object& object);
    static FlightPoint OnBoard(engine::Vector3 worldPosition);

    engine::Vector2 Viewport{0.5f, 0.5f};
};

}  // namespace game
