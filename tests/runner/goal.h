#pragma once

#include <functional>

#include "runner/step.h"

class GameRun;

// "until level 14": waits for this value of the state or, for a number, at least this value. Empty without a goal.
std::function<bool()> GoalOf(GameRun& run, Step& step);
