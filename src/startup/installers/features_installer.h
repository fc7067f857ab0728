#pragma once

namespace engine {
class Container;
}

namespace game {

// Calls the installer of each feature. Config requesters load in this order.
void InstallFeatures(engine::Container& container);

}  // namespace game
