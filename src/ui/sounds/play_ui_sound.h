#pragma once

#include <string>

namespace game {

// With an empty name, or before there is an audio service, it plays nothing.
void PlayUiSound(const std::string& name);

}  // namespace game
