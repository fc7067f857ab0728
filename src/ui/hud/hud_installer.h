#pragma once

namespace engine {
class Container;
}

namespace game {

// The HUD that stands in the game's scene, and the controller that answers with it.
void InstallHud(engine::Container& container);

}  // namespace game
