#pragma once

namespace engine {
class Container;
}

namespace game {

// Travel between the maps, and the badges that invite to it.
void InstallTravel(engine::Container& container);

}  // namespace game
