#pragma once

namespace engine {
class Container;
}

namespace game {

// The game's command processor, and each folder's list of handlers.
void InstallCommands(engine::Container& container);

}  // namespace game
