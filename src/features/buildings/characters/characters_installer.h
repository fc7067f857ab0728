#pragma once

namespace engine {
class Container;
}

namespace game {

// The neighbours and their orders.
void InstallCharacters(engine::Container& container);

}  // namespace game
