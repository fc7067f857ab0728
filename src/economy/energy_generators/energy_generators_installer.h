#pragma once

namespace engine {
class Container;
}

namespace game {

// Entities on the board that give energy.
void InstallEnergyGenerators(engine::Container& container);

}  // namespace game
