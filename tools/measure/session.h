#pragma once

#include <filesystem>

#include "engine/math/vector.h"

// Plays in a real window: opens every window and travels, again and again. Must run in its own process, since it
// reports the greatest memory use.
void MeasureSession(const std::filesystem::path& data, engine::Vector2Int screen, int rounds, double bareMemory);
