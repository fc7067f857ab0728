#pragma once

namespace engine {
class Container;
}

namespace game {

// Whether the device is online, and what it is.
void InstallDevice(engine::Container& container);

}  // namespace game
