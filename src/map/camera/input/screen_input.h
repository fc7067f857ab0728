#pragma once

#include "engine/math/vector.h"

namespace game {

// What one pointer does in this frame, whether finger, mouse or wheel. Positions are screen pixels.
struct ScreenInput {
    bool Active = false;
    bool ActiveAndValid = false;  // it was pressed on the board, not on the interface
    bool Pressed = false;
    bool Holds = false;
    bool Released = false;
    engine::Vector2 Position;
    engine::Vector2 PreviousPosition;
    engine::Vector2 DeltaPosition;
};

// Either of two pointers, with the positions of the first that is active.
ScreenInput CombineAny(const ScreenInput& first, const ScreenInput& second);
// Two pointers together, with their mean positions.
ScreenInput CombineBoth(const ScreenInput& first, const ScreenInput& second);

}  // namespace game
