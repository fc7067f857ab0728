#pragma once

namespace engine {
class Container;
}

namespace game {

// The init services that belong to no feature; then all of them, in the order in which they run.
void InstallInitServices(engine::Container& container);

}  // namespace game
