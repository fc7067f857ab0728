/*
 * Keeps a line as the coefficients of an equation, which also covers vertical lines, and solves it
 * for either coordinate.
 */
#include "map/camera/input/screen_line.h"

#include <algorithm>
#include <stdexcept>

namespace game {

using namespace engine;

// The points (0, 1) and (2, 5) give a = 4, b = -2 and c = 2. _c is computed from _a and _b, so
// they must be declared before it.
ScreenLine::ScreenLine(Vector2 first, Vector2 second)
    : _a(second.Y - first.Y), _b(first.X - second.X), _c(-_a * first.X - _b * first.Y) {}

float ScreenLine::GetY(float x) const {
    if (_b == 0) throw std::domain_error("Ambiguous Y");
    return -(_a * x + _c) / _b;
}

float ScreenLine::GetX(float y) const {
    if (_a == 0) throw std::domain_error("Ambiguous X");
    return -(_b * y + _c) / _a;
}

std::pair<Vector2, Vector2> ScreenLine::GetScreenBorderPoints(Vector2 screenSize) const {
    // Two equal points make both _a and _b zero, and GetY then throws.
    if (_a == 0) return {{0, GetY(0)}, {screenSize.X, GetY(0)}};
    if (_b == 0) return {{GetX(0), 0}, {GetX(0), screenSize.Y}};
    auto atSide = [&](float x) {
        // On a screen of 100 by 50, the line y = x reaches 100 at the right side; y is clamped to
        // 50, and GetX gives the point (50, 50).
        float y = std::clamp(GetY(x), 0.0f, screenSize.Y);
        return Vector2{y > 0 && y < screenSize.Y ? x : GetX(y), y};
    };
    return {atSide(0), atSide(screenSize.X)};
}

}  // namespace game
