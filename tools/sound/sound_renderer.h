#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

struct RenderedSound {
    std::vector<Frame> Frames;
    float PressedPeak = 0;  // decibels by which the limiter lowered the highest peak
};

// The finished clip, `transpose` semitones higher than written.
RenderedSound RenderSound(const SoundSource& source, int transpose);

}  // namespace game
