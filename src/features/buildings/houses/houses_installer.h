#pragma once

namespace engine {
class Container;
}

namespace game {

// Houses: their parts, their building and their rank.
void InstallHouses(engine::Container& container);

}  // namespace game
