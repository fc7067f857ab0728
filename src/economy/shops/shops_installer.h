#pragma once

namespace engine {
class Container;
}

namespace game {

// The shops for resources, gems and tickets.
void InstallShops(engine::Container& container);

}  // namespace game
