#pragma once

#include <string>
#include <vector>

class GameRun;

// The level's cells, one text a row: "~" water, "#" fog, "-" locked, "?" hidden, "o" taken, "." free.
std::vector<std::string> MapRowsOf(GameRun& run);
// Reveals an area if need be, unlocks it without its price, and gives the map's events that followed, in order.
std::vector<std::string> UnlockArea(GameRun& run, int areaIndex);
