#pragma once

#include <string>
#include <vector>

class GameRun;

// The level's cells, one text for each row: "~" water, "#" fog, "-" locked, "?" hidden, "o" taken, "." free.
std::vector<std::string> MapRowsOf(GameRun& run);
// Reveals an area if necessary, unlocks it for free, and returns the map's events that followed, in order.
std::vector<std::string> UnlockArea(GameRun& run, int areaIndex);
