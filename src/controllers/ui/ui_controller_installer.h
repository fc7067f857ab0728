#pragma once

namespace engine {
class Container;
}

namespace game {

// Installs the controller of taps and windows, with the topics that belong to no feature.
void InstallUIController(engine::Container& container);

}  // namespace game
