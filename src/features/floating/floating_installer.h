#pragma once

namespace engine {
class Container;
}

namespace game {

// Gifts that drift over the island.
void InstallFloatingGifts(engine::Container& container);

}  // namespace game
