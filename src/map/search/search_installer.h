#pragma once

namespace engine {
class Container;
}

namespace game {

// Finding an entity on the board, and pointing at it.
void InstallSearch(engine::Container& container);

}  // namespace game
