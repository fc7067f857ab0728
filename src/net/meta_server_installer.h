#pragma once

namespace engine {
class Container;
}

namespace game {

// The client of the meta server, and the player's profile there.
void InstallMetaServer(engine::Container& container);

}  // namespace game
