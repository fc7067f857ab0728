#pragma once

namespace engine {
class Container;
}

namespace game {

// The HUD in the game's scene, and the controller that uses it.
void InstallHud(engine::Container& container);

}  // namespace game
