#pragma once

#include <string_view>

class GameRun;

// Moves the clock to the moment at which the event's next run begins by its dates.
void MoveToStartOf(GameRun& run, std::string_view event);
