#pragma once

namespace engine {
class Container;
}

namespace game {

// The courier, and the airships of paid islands.
void InstallAirShips(engine::Container& container);

}  // namespace game
