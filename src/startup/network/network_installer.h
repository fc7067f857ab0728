#pragma once

namespace engine {
class Container;
}

namespace game {

// The start's conversation with the meta server, and the client under it. Belongs in the project's container.
void InstallNetwork(engine::Container& container);

}  // namespace game
