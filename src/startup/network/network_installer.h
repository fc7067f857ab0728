#pragma once

namespace engine {
class Container;
}

namespace game {

// Binds the client of the meta server, and the services that talk to the server at a start. For the project's
// container.
void InstallNetwork(engine::Container& container);

}  // namespace game
