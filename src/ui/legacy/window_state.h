#pragma once

#include "engine/records/describe.h"

namespace game {

enum class WindowState { Missing, Opening, Opened, Closing, Closed };
ENUM_NAMES(WindowState, Missing, Opening, Opened, Closing, Closed)

// Both throw std::out_of_range for an invalid state.
bool CanOpen(WindowState currentState);
bool CanClose(WindowState currentState);

}  // namespace game
