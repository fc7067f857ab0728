#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

// The reverb of `input`, with the same length. In a loop, the end continues at the beginning.
std::vector<Frame> RenderReverb(const std::vector<Frame>& input, const Reverb& room, bool isLoop);

}  // namespace game
