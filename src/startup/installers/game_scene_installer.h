#pragma once

namespace engine {
class Container;
}

namespace game {

// What lives as long as the scene "Game". Travel between islands keeps all of it.
void InstallGameScene(engine::Container& container);

}  // namespace game
