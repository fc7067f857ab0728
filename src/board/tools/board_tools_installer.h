#pragma once

namespace engine {
class Container;
}

namespace game {

// Installs undo, removing, magnets and the wishing star.
void InstallBoardTools(engine::Container& container);

}  // namespace game
