/*
 * Declares the call that registers the lottery's parts in a container.
 */
#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallSand(engine::Container& container);

}  // namespace game
