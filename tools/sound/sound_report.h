#pragma once

#include <string>

#include "sound_source.h"

namespace game {

// For whoever mixes a sound: how long and how loud it is, how much of it a phone's small speaker loses, and for each of
// its lines by how many decibels it is softer than the whole. Some 20 below, nobody hears it.
std::string DescribeSound(const std::string& name, const SoundSource& source);

}  // namespace game
