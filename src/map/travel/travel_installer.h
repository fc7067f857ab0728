#pragma once

namespace engine {
class Container;
}

namespace game {

// Travel between the islands, and what tells the player to go.
void InstallTravel(engine::Container& container);

}  // namespace game
