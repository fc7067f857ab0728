#pragma once

namespace engine {
class Container;
}

namespace game {

// What the player can get when he has no energy left.
void InstallEnergyShop(engine::Container& container);

}  // namespace game
