#pragma once

namespace engine {
class Container;
}

namespace game {

// Installed for the whole run, after the framework: the texts, the screen's orientation, and the window for network
// errors.
void InstallFrameworkUi(engine::Container& project);

// Installed for the game's scene: the windows, and the services that they use.
void InstallUi(engine::Container& container);

}  // namespace game
