#pragma once

namespace engine {
class Container;
}

namespace game {

// Goods from the houses.
void InstallManufacturing(engine::Container& container);

}  // namespace game
