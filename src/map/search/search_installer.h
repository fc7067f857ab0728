#pragma once

namespace engine {
class Container;
}

namespace game {

// Installs what points at the obstacle in front of a cell.
void InstallSearch(engine::Container& container);

}  // namespace game
