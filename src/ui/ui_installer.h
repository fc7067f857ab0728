#pragma once

namespace engine {
class Container;
}

namespace game {

// For the whole run, after the framework: the texts, the screen's orientation, the network-error window.
void InstallFrameworkUi(engine::Container& project);

// For the game's scene: the services behind windows, and the windows themselves.
void InstallUi(engine::Container& container);

}  // namespace game
