#pragma once

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// Where a bubble hangs under its entity, authored in the entity's template: <Ready Offset="0 1.8"/>
struct BubbleData {
    engine::Vector2 Offset;
    float Scale = 0.01f;  // world units to one unit of the bubble
    RECORD(BubbleData, Offset, Scale)
};

}  // namespace game
