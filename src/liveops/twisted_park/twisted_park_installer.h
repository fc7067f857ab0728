#pragma once

namespace engine {
class Container;
}

namespace game {

// The overgrown park and its healing.
void InstallTwistedPark(engine::Container& container);

}  // namespace game
