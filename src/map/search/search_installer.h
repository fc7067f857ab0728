#pragma once

namespace engine {
class Container;
}

namespace game {

// Pointing at what bars a cell.
void InstallSearch(engine::Container& container);

}  // namespace game
