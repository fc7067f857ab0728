#pragma once

namespace engine {
class Container;
}

namespace game {

// The sweet machine.
void InstallLuck(engine::Container& container);

}  // namespace game
