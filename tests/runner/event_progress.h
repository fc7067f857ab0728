#pragma once

#include <string>

class GameRun;

// How far the player is in the fair and in the Snarl Garden, for "live"; empty while neither runs.
std::string EventProgressOf(GameRun& run);
