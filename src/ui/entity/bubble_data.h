#pragma once

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// Where a bubble is placed relative to its entity. It is written in the entity's template: <Ready Offset="0 1.8"/>
struct BubbleData {
    engine::Vector2 Offset;
    float Scale = 0.01f;  // how many world units one unit of the bubble is
    RECORD(BubbleData, Offset, Scale)
};

}  // namespace game
