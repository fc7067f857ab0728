#pragma once

namespace engine {
class Container;
}

namespace game {

// Binds what all features need: the map, the board, the economy and production. Config requesters load in this order.
void InstallGameplay(engine::Container& container);

}  // namespace game
