#pragma once

namespace engine {
class Container;
}

namespace game {

// The init services, in the order in which they run.
void InstallInitServices(engine::Container& container);

}  // namespace game
