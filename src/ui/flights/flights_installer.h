#pragma once

namespace engine {
class Container;
}

namespace game {

// Rewards that fly to where they are kept.
void InstallFlights(engine::Container& container);

}  // namespace game
