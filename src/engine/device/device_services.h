#pragma once

namespace engine {

class Container;

// Binds the services that a phone's kits would offer. Here, each interface gets its local replacement.
void BindDeviceServices(Container& container, bool hasDesktop);

}  // namespace engine
