#pragma once

namespace engine {
class Container;
}

namespace game {

// The boosters' services and commands.
void InstallBoosters(engine::Container& container);

}  // namespace game
