#pragma once

namespace engine {
class Container;
}

namespace game {

// The board's settings, services and command handlers. Its systems are in the list of all systems.
void InstallBoard(engine::Container& container);

}  // namespace game
