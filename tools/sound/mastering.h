#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

// Of its loudest moment, in LUFS; of a loop, which goes on and on, of all of it.
float MeasureLoudness(const std::vector<Frame>& sound, bool isLoop = false);

// Brings a sound to its loudness and rounds off peaks that would clip. Returns by how many decibels it had to press
// the highest peak down.
float Master(std::vector<Frame>& sound, float loudness, bool isLoop);

// Cuts the silence after a sound and lets the last moment fade.
void TrimEnd(std::vector<Frame>& sound);

}  // namespace game
