#pragma once

namespace engine {
class Container;
}

namespace game {

// The windows that many features open.
void InstallSharedWindows(engine::Container& container);

}  // namespace game
