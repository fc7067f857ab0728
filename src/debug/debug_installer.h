#pragma once

namespace engine {
class Container;
}

namespace game {

// The debug menu and its cheats.
void InstallDebug(engine::Container& container);

}  // namespace game
