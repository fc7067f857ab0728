#pragma once

namespace engine {
class Container;
}

namespace game {

// What the player is offered when energy runs out.
void InstallEnergyShop(engine::Container& container);

}  // namespace game
