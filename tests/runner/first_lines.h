#pragma once

#include <string_view>

struct GameRunOptions;

// Reads a line that tells how the game starts, such as "without tutorials". Returns false at the first step.
bool ReadFirstLine(std::string_view line, GameRunOptions& options);
