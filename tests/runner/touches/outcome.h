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

// What some gestures have brought: what he has, where things stand, what is open and where he looks.
using Outcome = std::map<std::string, std::string>;

// Under this name it has the place of a thing; without one, that is gone.
std::string PlaceIn(const game::GameEntity& thing);

// Asked aside. Each is seen so many seconds after the last press, since what that has begun runs on.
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
    bool IsMissing = false;  // it is as it would be if he had done less
    bool IsDear = false;     // he has paid for it, or sold something
};

// Between what came and what he meant. `before` is how it is without a touch, now and later on, since what changes by
// itself tells nothing; and how it is after some of the gestures.
std::vector<Difference> Differences(const Outcome& came, const Outcome& meant, const std::vector<Outcome>& before);
