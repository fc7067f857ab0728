#pragma once

namespace engine {
class Container;
}

namespace game {

// Houses, with their parts, construction and rank.
void InstallHouses(engine::Container& container);

}  // namespace game
