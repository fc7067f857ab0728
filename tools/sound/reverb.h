#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

// The room's answer to `input`, as long as `input`. In a loop the end rings on into the beginning.
std::vector<Frame> RenderReverb(const std::vector<Frame>& input, const Reverb& room, bool isLoop);

}  // namespace game
