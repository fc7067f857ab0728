#pragma once

#include <functional>

#include "runner/step.h"

class GameRun;

// "until level 14": that value of the state, or for a number a higher one too. Empty without a goal.
std::function<bool()> GoalOf(GameRun& run, Step& step);
