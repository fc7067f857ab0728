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

// What he wants to hit. Where he aims is always inside `Has`.
struct Target {
    engine::Vector2 Middle;  // on the screen
    std::function<bool(engine::Vector2 point)> Has = {};
    std::optional<engine::Vector2Int> Cell = {};  // for the end of a drag: the cell where the item is to go
};

// How a finger moves the list that it has pressed. It lifts at the end of its way, so after a quick one the list
// glides.
struct Scroll {
    engine::Vector2 Way;  // in millimetres
    float Seconds = 0;
    float Rest = 0;  // seconds before it moves, in which he reads what is there
};

struct Gesture {
    Target On;
    Range Pause = {0.25f, 1.2f};    // seconds from the press before
    std::optional<Target> To = {};  // of a drag
    bool IsSecondHalf = false;      // of a double tap, for which he doesn't aim again
    std::optional<Scroll> Moves = {};
};
using Gestures = std::vector<Gesture>;

// The path and the times of a finger that makes a gesture.
struct Stroke {
    engine::Vector2 From, To;
    float Pause = 0, Rest = 0, Seconds = 0;
    bool IsDrag = false;
    std::optional<engine::Vector2Int> Cell = {};

    void Follow(const Scroll& scroll);
};
using Strokes = std::vector<Stroke>;

// For a finger that hits the middle of everything, and waits between its touches.
Strokes Calm(const Gestures& gestures);

// A thumb that misses, slips and hurries. Each seed gives a slightly different one. The ranges in the source file come
// from what is known about touch; they weren't measured on people.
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
