#pragma once

namespace engine {
class Container;
}

namespace game {

// Binds the init services that belong to no feature, then puts those of all features into their order.
void InstallInitServices(engine::Container& container);

}  // namespace game
