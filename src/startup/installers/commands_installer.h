#pragma once

namespace engine {
class Container;
}

namespace game {

// The game's command processor and its save step. Each feature's installer binds its own handlers.
void InstallCommands(engine::Container& container);

}  // namespace game
