#pragma once

#include <span>
#include <string_view>

namespace engine {
class Container;
}

namespace game {

// Every system of the game, in the order in which they run.
std::span<const std::string_view> SystemNames();

// Collects the systems that the features have bound, and binds the simulation that runs them.
void InstallSystems(engine::Container& container);

}  // namespace game
