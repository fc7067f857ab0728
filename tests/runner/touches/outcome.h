#pragma once

#include <map>
#include <string>
#include <vector>

#include "runner/touches/thumb.h"
#include "runner/what_if.h"

class Scenario;
namespace game {
class GameEntity;
}

// The state after some touches, by name: what the player has, where things stand, what is open, where the view is.
using Outcome = std::map<std::string, std::string>;

// The name under which the outcome has this thing's place. It is missing if the thing is gone.
std::string PlaceIn(const game::GameEntity& thing);

// Plays the touches in a child process. The outcome is read so many seconds after the last press, so that its effects
// have had the same time in each.
class OutcomeOf {
public:
    OutcomeOf(Scenario& scenario, const Strokes& strokes, float seconds = 3);
    Outcome Get();

private:
    WhatIf _played;
};

struct Difference {
    std::string Name;  // in the outcome
    std::string What;
    bool IsMissing = false;  // as if he had done less, or nothing
    bool IsDear = false;     // he has paid or sold something
};

// Compares what came with what he meant. The first two of `before` are outcomes without these touches, one read later
// than the other: what differs between them changes by itself and is ignored. The rest are outcomes of fewer touches.
std::vector<Difference> Differences(const Outcome& came, const Outcome& meant, const std::vector<Outcome>& before);
