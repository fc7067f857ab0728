#pragma once

namespace engine {
class Container;
}

namespace game {

// Binds everything that lasts as long as the scene "Game". Travel between islands keeps all of it.
void InstallGameScene(engine::Container& container);

}  // namespace game
