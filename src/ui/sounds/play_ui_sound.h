#pragma once

#include <string>

namespace game {

// An empty name is silent, and so is everything before there is an audio service.
void PlayUiSound(const std::string& name);

}  // namespace game
