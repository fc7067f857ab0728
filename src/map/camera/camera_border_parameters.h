#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// Two quadrilaterals on the board. Each is a list of four points that go round clockwise.
struct CameraBorderParameters {
    std::vector<engine::Vector2> BorderPoints;      // where the view comes to rest
    std::vector<engine::Vector2> HardBorderPoints;  // how far a drag may pull it
    RECORD(CameraBorderParameters, BorderPoints, HardBorderPoints)
};

}  // namespace game
