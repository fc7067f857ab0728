#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

struct RenderedSound {
    std::vector<Frame> Frames;
    float PressedPeak = 0;  // decibels by which the limiter lowered the highest peak
};

// All notes with their reverb, before the loudness is adjusted.
std::vector<Frame> MixSound(const SoundSource& source, int steps);

// The finished clip, `steps` notes higher than written on the scale C D E G A that all sounds share; five are an
// octave.
RenderedSound RenderSound(const SoundSource& source, int steps);

}  // namespace game
