#pragma once

namespace engine {
class Container;
}

namespace game {

// The sweet machine.
void InstallSweets(engine::Container& container);

}  // namespace game
