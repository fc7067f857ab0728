#pragma once

#include <string>

class GameRun;

// The player's progress in the fair and in the Snarl Garden, for "live". Empty while neither runs.
std::string EventProgressOf(GameRun& run);
