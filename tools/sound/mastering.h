#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

// The loudness of its loudest moment in LUFS. For a loop, that of the whole sound.
float MeasureLoudness(const std::vector<Frame>& sound, bool isLoop = false);

// Gives a sound its loudness and softens peaks that would clip. Returns by how many decibels the highest peak was
// lowered.
float Master(std::vector<Frame>& sound, float loudness, bool isLoop);

// Cuts the silence after a sound and lets the last moment fade.
void TrimEnd(std::vector<Frame>& sound);

}  // namespace game
