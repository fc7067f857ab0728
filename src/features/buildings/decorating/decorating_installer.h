#pragma once

namespace engine {
class Container;
}

namespace game {

// The looks that the player can choose for the island.
void InstallDecorating(engine::Container& container);

}  // namespace game
