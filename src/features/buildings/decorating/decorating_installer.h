#pragma once

namespace engine {
class Container;
}

namespace game {

// The looks that the player chooses for the island.
void InstallDecorating(engine::Container& container);

}  // namespace game
