#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <vector>

#include "engine/math/vector.h"
#include "engine/random/random.h"

class GameRun;

struct Range {
    float Least = 0, Most = 0;
};

// What he wants to hit. He never misses wholly what he sees.
struct Target {
    engine::Vector2 Middle;  // on the screen
    std::function<bool(engine::Vector2 point)> Has = {};
    std::optional<engine::Vector2Int> Cell = {};  // he puts there what he drags
};

struct Gesture {
    Target On;
    Range Pause = {0.25f, 1.2f};    // seconds from the press before
    std::optional<Target> To = {};  // of a drag
    bool IsSecondHalf = false;      // of a double tap: he doesn't aim again
};
using Gestures = std::vector<Gesture>;

// A gesture as the finger goes.
struct Stroke {
    engine::Vector2 From, To;
    float Pause = 0, Seconds = 0;
    bool IsDrag = false;
    std::optional<engine::Vector2Int> Cell = {};
};
using Strokes = std::vector<Stroke>;

// A finger that hits the middle, and waits for what comes.
Strokes Calm(const Gestures& gestures);

// It misses, slips and hurries, each a little otherwise. The ranges are taken from what is known of touch.
class Thumb {
public:
    explicit Thumb(uint64_t seed);
    Strokes Play(const Gestures& gestures);

private:
    engine::Vector2 Aim(const Target& target, float sigma);

    engine::Random _dice;
    float _sigma;
};

void Play(GameRun& run, const Strokes& strokes);
