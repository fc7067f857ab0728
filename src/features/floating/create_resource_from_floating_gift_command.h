#pragma once

#include <string>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// Puts the content of a gift onto its cell.
struct CreateResourceFromFloatingGiftCommand {
    std::string ResourceId;
    engine::Vector2Int Position;
    float Delay = 0;  // seconds until its view appears
    float AppearTime = 0;
    RECORD(CreateResourceFromFloatingGiftCommand, ResourceId, Position, Delay, AppearTime)
};

}  // namespace game
