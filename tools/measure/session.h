#pragma once

#include <filesystem>
#include <string_view>

#include "engine/math/vector.h"

// Plays in a real window: opens every window and travels, again and again. Needs a process of its own, since it reports
// the peak of its memory. Figure is windows, travel, memory, or none for all.
void MeasureSession(const std::filesystem::path& data, engine::Vector2Int screen, int rounds, double bareMemory,
                    std::string_view figure);
