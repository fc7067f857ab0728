#pragma once

namespace engine {
class Container;
}

namespace game {

// Lessons, their markers, and the dialogue window.
void InstallTutorial(engine::Container& container);

}  // namespace game
