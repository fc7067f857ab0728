#pragma once

namespace engine {
class Container;
}

namespace game {

// Installs the game state, the services that add and remove entities, and the game's clock.
void InstallEntities(engine::Container& container);
// Installs the systems that belong to no feature.
void InstallSimulationSystems(engine::Container& container);
// Installs the service that runs all systems. It creates them when the container starts.
void InstallSimulationService(engine::Container& container);

}  // namespace game
