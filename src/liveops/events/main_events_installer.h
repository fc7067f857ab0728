#pragma once

namespace engine {
class Container;
}

namespace game {

// The main events: the tour, the sweet machine and the shell wheel.
void InstallMainEvents(engine::Container& container);

}  // namespace game
