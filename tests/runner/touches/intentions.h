#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "runner/touches/thumb.h"

class Scenario;

// Something that a player does to a thing at hand.
struct Case {
    std::string Name;
    Gestures Does;
    // What has the effect that he wants, when it is done calmly. Without any it is what he does.
    Gestures Means = {};
    // Names in its outcome. Where he wants several things in a row, each counts by itself.
    std::vector<std::string> Wants = {};
    int Times = 1;
};

struct Intention {
    std::string_view Name;
    // Hands over cases as long as more are wanted.
    void (*Find)(Scenario& scenario, const std::function<bool(const Case& next)>& attempt);
};
struct Intentions {
    std::string_view Total;  // how the table calls all of them; empty where they don't add up
    std::vector<Intention> Each;
};
// What players mean all the time.
const std::vector<Intentions>& AllIntentions();
