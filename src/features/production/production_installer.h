/*
 * Declares the call that registers the production feature in a container.
 */
#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallProduction(engine::Container& container);

}  // namespace game
