#pragma once

namespace engine {
class Container;
}

namespace game {

// The features' settings, scene objects and services. Config requesters load in this order.
void InstallGameplay(engine::Container& container);

}  // namespace game
