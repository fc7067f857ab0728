#pragma once

namespace engine {
class Container;
}

namespace game {

// The client of the meta server.
void InstallMetaServer(engine::Container& container);

}  // namespace game
