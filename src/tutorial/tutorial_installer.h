#pragma once

namespace engine {
class Container;
}

namespace game {

// Binds the lessons, their markers and the dialogue window.
void InstallTutorial(engine::Container& container);

}  // namespace game
