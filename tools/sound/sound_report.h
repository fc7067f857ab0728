#pragma once

#include <string>

#include "sound_source.h"

namespace game {

// Describes a sound for its author: its length and loudness, how much of it a phone's small speaker loses, and by how
// many decibels each line is quieter than the whole. With about 20 decibels less, a line can't be heard.
std::string DescribeSound(const std::string& name, const SoundSource& source);

}  // namespace game
