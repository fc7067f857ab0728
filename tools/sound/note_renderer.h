#pragma once

#include <vector>

#include "sound_source.h"

namespace game {

struct Frame {
    float Left = 0;
    float Right = 0;
};

// Everything that sounds when the instrument plays one note, from its start until it has faded. `force` is how many
// decibels stronger than usual it is struck: that changes the tone, the loudness is left to the caller.
std::vector<Frame> RenderNote(const Instrument& instrument, Glide pitch, double length, float force);

}  // namespace game
