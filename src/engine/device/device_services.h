#pragma once

namespace engine {

class Container;

// Binds what a phone's own kits would offer, each under its interface and as the local stand-in that it is here.
void BindDeviceServices(Container& container, bool hasDesktop);

}  // namespace engine
