#pragma once

#include <string_view>

struct GameRunOptions;

// Reads a line that says how the game starts, such as "without tutorials". False at the first step.
bool ReadFirstLine(std::string_view line, GameRunOptions& options);
