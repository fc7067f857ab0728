#pragma once

namespace engine {
class Container;
}

namespace game {

// Binds everything that lasts for the whole run. Starting the container starts the game.
void InstallProject(engine::Container& container);

}  // namespace game
