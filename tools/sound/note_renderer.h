#pragma once

#include <vector>

#include "sound_source.h"

namespace game {

struct Frame {
    float Left = 0;
    float Right = 0;
};

// Renders a note of an instrument, from its start until it has faded. `force` is how many decibels harder than usual it
// is struck. That changes only the tone; the caller sets the loudness.
std::vector<Frame> RenderNote(const Instrument& instrument, Glide pitch, double length, float force);

}  // namespace game
