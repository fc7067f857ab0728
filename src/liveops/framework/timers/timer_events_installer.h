/*
 * Declares the function that registers the timer events in a container.
 */
#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallTimerEvents(engine::Container& container);

}  // namespace game
