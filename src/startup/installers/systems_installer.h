#pragma once

#include <vector>

#include "startup/installers/system_slot.h"

namespace game {

// Every system of the game, in the order in which they run.
std::vector<SystemSlot> AllSystems();

// The systems with their settings, and the simulation that runs them.
void InstallSystems(engine::Container& container);

}  // namespace game
