#pragma once

namespace engine {
class Container;
}

namespace game {

// What lives for the whole run. Starting the container then starts the game.
void InstallProject(engine::Container& container);

}  // namespace game
