#pragma once

#include <utility>

#include "engine/math/vector.h"

namespace game {

// An infinite line through two points of the screen.
class ScreenLine {
public:
    ScreenLine(engine::Vector2 first, engine::Vector2 second);

    // The first throws for a vertical line, the second for a horizontal one.
    float GetY(float x) const;
    float GetX(float y) const;
    // Where it enters and leaves the screen: from left to right, or upwards.
    std::pair<engine::Vector2, engine::Vector2> GetScreenBorderPoints(engine::Vector2 screenSize) const;

private:
    // a·x + b·y + c = 0
    float _a;
    float _b;
    float _c;
};

}  // namespace game
