#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "runner/touches/thumb.h"

class Scenario;

// One thing that a player does: these taps on this button, this drag of this item.
struct Case {
    std::string Name;
    Gestures Does;
    // A calm finger does this to get what the player wants. If empty, it does the same as the player.
    Gestures Means = {};
    // If he wants several things in a row, each of them counts as a try: their names in the outcome.
    std::vector<std::string> Wants = {};
    int Times = 1;
};

struct Intention {
    std::string_view Name;
    // Finds cases in the running game and passes them to `attempt`, until that returns false.
    void (*Find)(Scenario& scenario, const std::function<bool(const Case& next)>& attempt);
};
struct Intentions {
    std::string_view Total;  // the name of their total in the table; empty if there is none
    std::vector<Intention> Each;
};
// What players do all the time: the rows of the table.
const std::vector<Intentions>& AllIntentions();
