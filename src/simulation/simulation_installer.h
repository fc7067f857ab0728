#pragma once

namespace engine {
class Container;
}

namespace game {

// The game state, the roads on which entities come and go, and the game's clock.
void InstallEntities(engine::Container& container);
// The systems that belong to no feature.
void InstallSimulationSystems(engine::Container& container);
// The driver of the systems. It builds all of them when the container starts.
void InstallSimulationService(engine::Container& container);

}  // namespace game
