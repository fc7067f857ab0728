#pragma once

namespace engine {
class Container;
}

namespace game {

// For the whole run, after the loggers: the window manager, the texts, the screen's orientation.
void InstallFrameworkUi(engine::Container& project);

// For the game's scene: the services behind windows, and the windows themselves.
void InstallUi(engine::Container& container);

}  // namespace game
