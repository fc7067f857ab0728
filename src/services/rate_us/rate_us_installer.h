#pragma once

namespace engine {
class Container;
}

namespace game {

// The question whether the player likes the game.
void InstallRateUs(engine::Container& container);

}  // namespace game
