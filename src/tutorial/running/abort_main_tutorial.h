#pragma once

namespace engine {
class Container;
}

namespace game {

// For the debug menu: gives the player back all that the main tutorial holds, and resets it. Harmless without one.
void AbortMainTutorial(engine::Container& services);

}  // namespace game
