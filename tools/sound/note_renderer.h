#pragma once

#include <vector>

#include "sound_source.h"

namespace game {

struct Frame {
    float Left = 0;
    float Right = 0;
};

// Everything that sounds when the instrument plays one note, from its start until it has faded.
std::vector<Frame> RenderNote(const Instrument& instrument, Glide pitch, double length);

}  // namespace game
