#pragma once

namespace engine {
class Container;
}

namespace game {

// For the debug menu: lifts the locks, masks and hands of the main tutorial, and resets it. Does nothing without one.
void AbortMainTutorial(engine::Container& services);

}  // namespace game
