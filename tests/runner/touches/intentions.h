#pragma once

#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "runner/touches/thumb.h"

class Scenario;

// Something that a player does to a thing at hand.
struct Case {
    std::string Name;
    Gestures Does;
    // What has the effect that he wants, when it is done calmly. Without any it is what he does.
    Gestures Means = {};
};

// What players mean all the time. A new one is a line in kIntentions.
struct Intention {
    std::string_view Name;
    // Hands over cases as long as more are wanted.
    void (*Find)(Scenario& scenario, const std::function<bool(const Case& next)>& attempt);
};
std::span<const Intention> Intentions();
